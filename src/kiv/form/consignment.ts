/*
 * Builds the rows that bills and offers share: sections for sender, receiver and cargo, and the
 * rows by which a list is searched. `party` makes the same rows for either side and puts `Sender`
 * or `Receiver` before each name, so one form can hold both without a clash. What differs between
 * the callers is passed in: options, charged rows, the kind of document or a time span.
 */
import { DeliveryUnitEnum } from '@api/waybills/enums';
import type { Span } from '@kiv/format/period';
import type { KivFormElement } from './definition';
import {
  choice,
  longText,
  lowerFirst,
  missing,
  number,
  period,
  phone,
  region,
  section,
  text,
  type RowOptions,
} from './rows';

// What bills and offers have in common: who sends what to whom.

const party = (who: 'Sender' | 'Receiver', name?: RowOptions): KivFormElement[] => [
  text(who + 'Name', name),
  text(who + 'Contact'),
  phone(who + 'MobilePhone'),
  phone(who + 'Telephone'),
  region(who + 'AdministrativeDivision', { prefix: lowerFirst(who) }),
  longText(who + 'Address'),
];

/**
 * `name` reaches the SenderName row only; the other rows are the same for all callers.
 */
export const senderSection = (name?: RowOptions): KivFormElement =>
  section('SenderSection', [
    ...party('Sender', name),
    text('CustomerCode'),
    text('BusinessCode', { hide: true }),
    text('Salesman'),
  ]);

/**
 * One object shared by all that import it, unlike the sender's section, which is made anew at each
 * call. A change made to it in place would show in every form that uses it.
 */
export const receiverSection = section('ReceiverSection', party('Receiver'));

/** `charged` are the rows that tell for how much of the cargo is charged. */
export const cargoSection = (charged: KivFormElement[]): KivFormElement =>
  section('CargoSection', [
    text('CargoName', { required: true }),
    text('Packing', { required: true }),
    text('Size', { required: true }),
    number('NumberOfPackage'),
    number('NetWeight'),
    number('GrossWeight'),
    number('Volume', { fieldAppend: 'M3' }),
    number('InsuranceValue'),
    number('DeliveryAmount', { hide: true }),
    choice('DeliveryUnit', DeliveryUnitEnum, { hide: true }),
    ...charged,
  ]);

/** By what their lists are searched. */
export const searchRows = (kind: 'Bill' | 'Offer', span: Span): KivFormElement[] => [
  period(kind + 'OperationTime', 'operationTime', span),
  text(kind + 'Number', { placeholder: '请输入单号' }),
  text('SenderName', { placeholder: '请输入发货方' }),
  phone('SenderMobilePhone', { placeholder: '请输入手机号码' }),
  text('CustomerCode', { placeholder: '请输入客户代码' }),
  text('ReceiverName', { placeholder: '请输入收货方' }),
  phone('ReceiverMobilePhone', { placeholder: '请输入手机号码' }),
  missing('检查&审批', { isChecked: '未检查', isApproved1: '未一审', isApproved2: '未二审', isApproved3: '未三审' }),
];
