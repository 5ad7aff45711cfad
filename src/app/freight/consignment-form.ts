/*
 * Builds the form sections for sender, receiver and cargo that bills and offers share. The caller
 * passes row titles, and the few rows that ask needs become required if their title is among them.
 * Other rows have their options fixed here, so naming them has no effect.
 */
import { ChargeUnitEnum, DeliveryUnitEnum } from '@api/waybills/enums';
import type { KivFormElement } from '@kiv/form/definition';
import { choice, longText, number, phone, region, section, text } from '@kiv/form/rows';
import { lowerFirst } from '@platform/first-letter';

/** The rows in which bills and offers say who sends what to whom. `required` are the rows that only one of them needs. */
export function consignmentForm(...required: string[]): KivFormElement[] {
  // Titles must match exactly: with 'SenderName' alone, that row gets required: true, while
  // ReceiverName and ChargeAmount get required: false.
  const needs = (title: string) => ({ required: required.includes(title) });
  const party = (who: 'Sender' | 'Receiver'): KivFormElement[] => [
    text(who + 'Name', needs(who + 'Name')),
    text(who + 'Contact'),
    phone(who + 'MobilePhone'),
    phone(who + 'Telephone'),
    region(who + 'AdministrativeDivision', lowerFirst(who)),
    longText(who + 'Address'),
  ];
  // Section titles are part of the keys by which rows are marked later: weightMarks writes to
  // 'CargoSection-NetWeight', so a renamed section would lose its weight unit.
  return [
    section('SenderSection', [
      ...party('Sender'),
      text('CustomerCode'),
      text('BusinessCode', { hide: true }),
      text('Salesman'),
    ]),
    section('ReceiverSection', party('Receiver')),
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
      number('ChargeAmount', needs('ChargeAmount')),
      choice('ChargeUnit', ChargeUnitEnum, needs('ChargeUnit')),
    ]),
  ];
}
