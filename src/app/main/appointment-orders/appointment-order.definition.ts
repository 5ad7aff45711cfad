/*
 * Defines the form of an appointment order, in which the customer's details are shown read-only
 * and `Reply` is the one row built without that mark. It is plain data: the order of `settings` is
 * the order of the rows.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { longText, text, type RowOptions } from '@kiv/form/rows';

/**
 * The options are spread last, so a `readonly` among them would win over the one set here.
 * `told('PassThroughSD1', { field: 'passThroughSDLString' })` passes on both `readonly: true` and
 * the field.
 */
const told = (title: string, options?: RowOptions): KivFormElement => text(title, { readonly: true, ...options });

export const AppointmentOrderEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.AppointmentOrderEdit,
  update: '2019-04-25T16:14:48+08:00',
  settings: [
    told('AppointmentOrderType', { field: 'appointmentOrderTypeName' }),
    told('PassThroughSD1', { field: 'passThroughSDLString' }),
    told('CargoOperationTime', { field: 'acceptionTimeLString' }),
    told('PassThroughED1', { field: 'passThroughEDLString' }),
    told('TransportationTerm'),
    told('CollectionFee'),
    told('Receipt'),
    told('CargoName'),
    told('Packing'),
    told('Size'),
    told('NumberOfPackage'),
    told('NetWeight'),
    told('GrossWeight'),
    told('Volume'),
    told('InsuranceValue'),
    told('SenderName'),
    told('SenderMobilePhone'),
    told('SenderTelephone'),
    told('ReceiverName'),
    told('ReceiverMobilePhone'),
    told('ReceiverTelephone'),
    told('SenderAddress'),
    told('ReceiverAddress'),
    told('Remark'),
    longText('Reply'),
  ],
};
