/*
 * Describes the form for a warehouse and connects it to the warehouse service. The definition
 * lists the fields in order, while read, create and store supply an existing record, a new one and
 * the way to save either. The form frame in the template receives the page and works through these
 * members.
 */
import { Component, inject } from '@angular/core';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { CoordinateTypeEnum } from '@api/common/enums';
import type { Id } from '@api/core/record';
import { WarehouseTypeEnum } from '@api/transport/enums';
import { CreateOrUpdateWarehouseDto, EditWarehouseDto } from '@api/transport/warehouse-edit';
import type { WarehouseListDto } from '@api/transport/warehouse-records';
import { WarehouseServiceProxy } from '@api/transport/warehouse-service';
import type { KivFormDefinition } from '@kiv/form/definition';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { choice, creation, lastModification, longText, number, phone, region, text } from '@kiv/form/rows';

/**
 * Only WarehouseName is marked as required. The coordinate type has no row here, so a new
 * warehouse has just the value that create gives it.
 */
const WarehouseEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.WarehouseEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    number('DisplaySequence'),
    text('WarehouseName', { required: true }),
    choice('WarehouseType', WarehouseTypeEnum),
    text('Contact'),
    phone('MobilePhone'),
    phone('Telephone'),
    number('Length'),
    number('Width'),
    number('Height'),
    number('Diameter'),
    longText('AttachNote'),
    longText('Remark'),
    region('AdministrativeDivision'),
    text('PostCode'),
    text('DetailedAddress'),
    creation,
    lastModification,
  ],
};

/** A warehouse of the branch, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-warehouse',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Warehouse" [page]="this" />`,
})
export class CreateOrEditWarehousePage extends KivFormPageBase<EditWarehouseDto, WarehouseListDto> {
  private readonly warehouseServiceProxy = inject(WarehouseServiceProxy);
  protected readonly definition = WarehouseEdit;
  protected readonly rights = 'Pages.Tenant.Warehouses';
  /**
   * The same class that store builds; the two belong together when the request type changes.
   */
  protected override readonly sentAs = CreateOrUpdateWarehouseDto;

  protected readonly read = (id: Id) => this.warehouseServiceProxy.getWarehouseForEdit(id);
  /**
   * A new warehouse starts in the current branch, or with branchId undefined when no branch is
   * current. Both enums start at None instead of being left out.
   */
  protected readonly create = () =>
    new EditWarehouseDto({
      branchId: this.kivBranch.current?.id,
      warehouseType: WarehouseTypeEnum.None,
      coordinateType: CoordinateTypeEnum.None,
    });
  /**
   * One server call covers new and changed warehouses, so nothing here chooses between them.
   */
  protected readonly store = (warehouse: Partial<EditWarehouseDto>) =>
    this.warehouseServiceProxy.createOrUpdateWarehouse(new CreateOrUpdateWarehouseDto(warehouse));
}
