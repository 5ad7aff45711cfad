/*
 * Supplies the sender, receiver and cargo sections one by one, so that each form can put its own
 * together. What differs between forms comes in as arguments: the options of the sender's name and
 * the rows about the charge. Both parties are built by the same helper, which derives titles and
 * the region's prefix from one word.
 */
import { DeliveryUnitEnum } from '@api/waybills/enums';
import type { KivFormElement } from '@kiv/form/definition';
import { choice, longText, number, phone, region, section, text, type RowOptions } from '@kiv/form/rows';
import { lowerFirst } from '@platform/first-letter';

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
 * Only the sender's name takes options from the caller; the customer's code and the salesman
 * follow the party's rows within the same section.
 */
export const senderSection = (name?: RowOptions): KivFormElement =>
  section('SenderSection', [
    ...party('Sender', name),
    text('CustomerCode'),
    text('BusinessCode', { hide: true }),
    text('Salesman'),
  ]);

/**
 * Built once when the module loads and shared by whoever imports it, so a change made to this
 * object would show in each form that uses it.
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
