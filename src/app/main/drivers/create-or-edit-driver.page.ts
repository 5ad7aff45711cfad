/*
 * Enters or corrects a driver through a form whose rows are declared as data in DriverEdit. The
 * base class is given read, create and store for the traffic with the service, while prepare
 * connects the fields: a change of the name looks for an alphabet code, and a change of the code
 * is remembered under the current name. The codes map is the state that these two watchers share.
 * A photographed licence goes through licenceValues into the same form.
 */
import { Component, inject } from '@angular/core';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { CreateOrUpdateDriverDto, EditDriverDto } from '@api/transport/driver-edit';
import type { DriverListDto } from '@api/transport/driver-records';
import { DriverServiceProxy } from '@api/transport/driver-service';
import { DriverTypeEnum } from '@api/transport/enums';
import { licenceValues } from '@kiv/device/licence/licence-values';
import { KivOCRHelperService } from '@kiv/device/licence/ocr-helper';
import type { KivFormDefinition } from '@kiv/form/definition';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { choice, creation, lastModification, longText, period, phone, section, tags, text, time } from '@kiv/form/rows';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivAlphabetCode } from '@kiv/pinyin/alphabet-code';
import { now } from '@platform/date';

/**
 * Each entry pairs the shown text with the form values it stands for, so 男 becomes { text: '男',
 * values: { sex: '男' } }.
 */
const sexes = ['男', '女'].map((sex) => ({ text: sex, values: { sex } }));

const DriverEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.DriverEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('DriverLicenseSection', [
      text('DriverName', { required: true }),
      text('CredentialNumber'),
      tags('Sex', sexes),
      text('Nationality'),
      text('Address'),
      text('DriverClass'),
      time('DateOfBirth'),
      time('DateOfFirstIssue'),
      period('ValidPeriod', 'validPeriod'),
    ]),
    section('BascicSection', [
      choice('DriverType', DriverTypeEnum),
      text('AlphabetCode'),
      phone('MobilePhone'),
      phone('Telephone'),
      text('DepositBank'),
      text('BankAccount'),
      text('BankAccountName'),
      longText('AttachNote'),
      longText('Remark'),
      creation,
      lastModification,
    ]),
  ],
};

/**
 * Leads from the words printed on a licence to the fields of the form. Dates are kept apart from
 * texts, and the validity takes two entries, one for its start and one for its end.
 */
const drivingLicence = {
  texts: {
    姓名: 'driverName',
    证号: 'credentialNumber',
    性别: 'sex',
    国籍: 'nationality',
    住址: 'address',
    准驾车型: 'driverClass',
  },
  days: { 出生日期: 'dateOfBirth', 初次领证日期: 'dateOfFirstIssue', 有效期限: 'validPeriodFrom', 至: 'validPeriodTo' },
};

/** A driver of the branch, to enter or to correct. The licence can be read from a photograph. */
@Component({
  selector: 'app-create-or-edit-driver',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Driver" [page]="this" />`,
})
export class CreateOrEditDriverPage extends KivFormPageBase<EditDriverDto, DriverListDto> {
  private readonly driverServiceProxy = inject(DriverServiceProxy);
  private readonly kivAlphabetCode = inject(KivAlphabetCode);
  private readonly kivOCRHelperService = inject(KivOCRHelperService);
  /** The code that each name had last, also one that was corrected by hand. */
  private readonly codes = new Map<string | undefined, string>();
  protected readonly definition = DriverEdit;
  protected readonly rights = 'Pages.Tenant.Drivers';
  protected override readonly sentAs = CreateOrUpdateDriverDto;

  protected readonly read = (id: Id) => this.driverServiceProxy.getDriverForEdit(id);
  /**
   * The validity of a new driver spans a month on either side of now: entered on 15 June, it runs
   * from 15 May to 15 July.
   */
  protected readonly create = () =>
    new EditDriverDto({
      branchId: this.kivBranch.current?.id,
      sex: '男',
      dateOfBirth: now(),
      dateOfFirstIssue: now(),
      validPeriodFrom: now().subtract(1, 'month'),
      validPeriodTo: now().add(1, 'month'),
      driverType: DriverTypeEnum.None,
    });
  protected readonly store = (driver: Partial<EditDriverDto>) =>
    this.driverServiceProxy.createOrUpdateDriver(new CreateOrUpdateDriverDto(driver));

  /**
   * Reads the form at each call, so after an await it gives the name as it stands by then.
   */
  private get driverName(): string | undefined {
    return this.kivDynamicForm.values.driverName;
  }

  protected override prepare(): void {
    const action = { icon: 'camera-outline', label: '拍照识别驾驶证', run: () => this.getDrivingLicense() };
    this.kivDynamicForm.mark(() => ({ DriverLicenseSection: { action } }));
    // A cleared code is kept as an empty text. createAlphabetCode tests with ??, so the empty text
    // counts as known and comes back instead of new initials.
    this.kivDynamicForm.valueChanges('alphabetCode', (code) => this.codes.set(this.driverName, code ?? ''), 0);
    this.kivDynamicForm.valueChanges('driverName', (name) => this.createAlphabetCode(name), 1000);
  }

  @preventRepeatedTaps(2000)
  async getDrivingLicense(): Promise<void> {
    const words = await this.kivOCRHelperService.getDrivingLicense();
    // Without a result the form keeps what was entered so far.
    if (words) this.kivDynamicForm.form.enter(licenceValues(words, drivingLicence));
  }

  /** The initials by which the driver is found. A name that was put right has the code back that it had. */
  private async createAlphabetCode(name?: string): Promise<void> {
    // An emptied name leaves the code as it is.
    if (!name) return;
    const [initials] = await this.kivAlphabetCode.convert(name, 1);
    const { stored } = this.kivDynamicForm;
    // The code last held under this name comes first, then the stored one if the name is that of
    // the stored record. Say 张三 is stored with the code ZS1: renamed to 李四 the driver gets fresh
    // initials, and renamed back to 张三 he has ZS1 again.
    const known = this.codes.get(name) ?? (name === stored.driverName ? stored.alphabetCode : undefined);
    // The name may have changed while the conversion was awaited. An answer for an older name is
    // dropped here, or it would overwrite the code of the newer one.
    if (name === this.driverName) this.kivDynamicForm.patchValue({ alphabetCode: known ?? initials });
  }
}
