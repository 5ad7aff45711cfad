/*
 * Lets a user create or correct a truck in a form that is described as data. `TruckEdit` lists the
 * sections and rows, and the page supplies the calls that read, preset and store the record. A
 * button in the licence section starts the recognition of a driving licence, whose words are
 * translated through `vehicleLicence` into field values and entered in the same form, where they
 * can still be corrected before storing.
 */
import { Component, inject } from '@angular/core';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { TruckSourceEnum, TruckTypeEnum } from '@api/transport/enums';
import { CreateOrUpdateTruckDto, EditTruckDto } from '@api/transport/truck-edit';
import type { TruckListDto } from '@api/transport/truck-records';
import { TruckServiceProxy } from '@api/transport/truck-service';
import { licenceValues } from '@kiv/device/licence/licence-values';
import { KivOCRHelperService } from '@kiv/device/licence/ocr-helper';
import type { KivFormDefinition } from '@kiv/form/definition';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { choice, creation, lastModification, longText, number, phone, section, text, time } from '@kiv/form/rows';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { now } from '@platform/date';

/**
 * The section names serve as keys too: `prepare` attaches its button to 'DrivingLicenseSection',
 * so a rename has to be made in both places. VIN names its field 'vin' outright, the same name
 * under which the licence reader enters it.
 */
const TruckEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.TruckEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('DrivingLicenseSection', [
      text('PlateNumber', { required: true }),
      text('VehicleType'),
      text('Owner'),
      text('Address'),
      text('UseCharacter'),
      text('Model'),
      text('VIN', { field: 'vin' }),
      text('EngineNumber'),
      time('RegisterDate'),
      time('IssueDate'),
      number('ApprovedPassengersCapacity'),
      number('GrossMass'),
      number('UnladenMass'),
      number('ApprovedLoad'),
      text('OverallDimension'),
      number('TractionMass'),
      longText('Comment'),
      longText('InspectionRecord'),
    ]),
    section('BascicSection', [
      text('DriverName'),
      choice('TruckType', TruckTypeEnum),
      text('TrailerName'),
      choice('TruckSource', TruckSourceEnum),
      number('RatedLoad'),
      number('Capacity'),
      text('InternalDimension'),
      text('FuelType'),
      number('FuelConsumption'),
      text('EngineType'),
      number('Horsepower'),
      text('TireType'),
      number('TireNumber'),
      text('Contact'),
      phone('MobilePhone'),
      phone('Telephone'),
      longText('AttachNote'),
      longText('Remark'),
      creation,
      lastModification,
    ]),
  ],
};

/**
 * The keys are the captions as printed on the licence, the values the form fields they fill: the
 * words found for 号牌号码 end up in plateNumber. Dates stand apart from plain texts. The field names
 * are ordinary strings to the compiler, so a misspelt one is not reported here.
 */
const vehicleLicence = {
  texts: {
    号牌号码: 'plateNumber',
    车辆类型: 'vehicleType',
    所有人: 'owner',
    住址: 'address',
    使用性质: 'useCharacter',
    品牌型号: 'model',
    车辆识别代号: 'vin',
    发动机号码: 'engineNumber',
  },
  days: { 注册日期: 'registerDate', 发证日期: 'issueDate' },
};

/** A truck of the branch, to enter or to correct. Its licence can be read from a photograph. */
@Component({
  selector: 'app-create-or-edit-truck',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Truck" [page]="this" />`,
})
export class CreateOrEditTruckPage extends KivFormPageBase<EditTruckDto, TruckListDto> {
  private readonly truckServiceProxy = inject(TruckServiceProxy);
  private readonly kivOCRHelperService = inject(KivOCRHelperService);
  protected readonly definition = TruckEdit;
  protected readonly rights = 'Pages.Tenant.Trucks';
  protected override readonly sentAs = CreateOrUpdateTruckDto;

  protected readonly read = (id: Id) => this.truckServiceProxy.getTruckForEdit(id);
  /**
   * The new truck belongs to the current branch, and branchId stays undefined if there is none.
   * Both licence dates start at the present moment, so they look filled in before anybody has read
   * them from a licence.
   */
  protected readonly create = () =>
    new EditTruckDto({
      branchId: this.kivBranch.current?.id,
      truckType: TruckTypeEnum.None,
      truckSource: TruckSourceEnum.None,
      registerDate: now(),
      issueDate: now(),
    });
  /**
   * New and changed trucks take the same call, so nothing here has to tell them apart.
   */
  protected readonly store = (truck: Partial<EditTruckDto>) =>
    this.truckServiceProxy.createOrUpdateTruck(new CreateOrUpdateTruckDto(truck));

  protected override prepare(): void {
    // The arrow function keeps `this` and looks the method up when the button is tapped, so the
    // call goes to the decorated method.
    const action = { icon: 'camera-outline', label: '拍照识别行驶证', run: () => this.getVehicleLicense() };
    this.kivDynamicForm.mark(() => ({ DrivingLicenseSection: { action } }));
  }

  @preventRepeatedTaps(2000)
  async getVehicleLicense(): Promise<void> {
    const words = await this.kivOCRHelperService.getVehicleLicense();
    // Without a result from the recognition the form is left as it was, with whatever the user has
    // typed.
    if (words) this.kivDynamicForm.form.enter(licenceValues(words, vehicleLicence));
  }
}
