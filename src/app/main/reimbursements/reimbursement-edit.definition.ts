/*
 * Lays out the reimbursement form as data, an ordered list of rows under one form setting. The
 * check and the three approvals are drawn sections at the top, the fields follow, and a signature
 * row for each of those four steps closes it.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { KivFormDefinition } from '@kiv/form/definition';
import { act, choice, creation, drawn, lastModification, longText, number, text, time } from '@kiv/form/rows';
import type { Level } from '@kiv/ladder/ladder';

const stepSize = { width: 30, height: 45 };
/**
 * approval(2) draws 'Approval2' at 30 by 45 and hands [2] to the section, so one section serves
 * the three levels.
 */
const approval = (level: Level) => drawn('Approval' + level, 'approvalSection', { ...stepSize, params: [level] });
/**
 * The parameter `time` names the field with the moment of signing; inside this function it hides
 * the imported row builder `time`.
 */
const signature = (title: string, field: string, time: string) =>
  act(title, { field, params: { time, suffix: '/时间' }, width: 6 });

export const ReimbursementEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.ReimbursementEdit,
  update: '2019-12-27T16:24:14+08:00',
  settings: [
    drawn('Check', 'checkSection', stepSize),
    approval(1),
    approval(2),
    approval(3),
    time('ReimbursementOperationTime', { field: 'operationTime', width: 12 }),
    choice('SettlementType', SettlementTypeEnum, { readonly: true, configurable: false }),
    number('Amount', { required: true }),
    text('ReimbursementType'),
    text('AccountType', { hide: true }),
    text('RelatedPerson'),
    text('RelatedObject'),
    longText('Remark', { width: 12 }),
    creation,
    { ...lastModification, hide: true },
    signature('Checker', 'checker', 'checkTime'),
    signature('Approver1', 'approver1', 'approveTime1'),
    signature('Approver2', 'approver2', 'approveTime2'),
    signature('Approver3', 'approver3', 'approveTime3'),
  ],
};
