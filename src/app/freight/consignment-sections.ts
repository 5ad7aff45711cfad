/*
 * Gives the parts from which the detail of a bill or an offer is assembled. Parties and cargo come
 * as complete sections with headings, whereas carriage and the places with their notes come as
 * bare rows, so a caller can put rows of its own between or around them. Nothing here keeps state
 * or changes the record.
 */
import type { EditOfferDto } from '@api/trade/offer-edit';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import {
  CarrierTypeEnum,
  ChargeUnitEnum,
  DeliveryUnitEnum,
  RouteTypeEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import { KivEnum } from '@kiv/enum/enum';
import { acts, row, type DetailRow, type DetailSection } from '@kiv/detail/detail-section.component';

/**
 * Only fields that both types have can be read without a further check, so a row for bills alone
 * doesn't belong in these functions.
 */
type Consignment = EditBillDto | EditOfferDto;

/** Who sends, and who receives. */
export function partySections(record: Consignment): DetailSection[] {
  // The constant tuple keeps the two words as literal types; as plain strings they couldn't form
  // checked keys such as senderName. Its order is the order of the sections.
  return (['sender', 'receiver'] as const).map((party) => {
    // Serves twice, as the heading of the section and as the label of the name's row.
    const heading = party === 'sender' ? '发货方' : '收货方';
    return {
      heading,
      rows: [
        row(heading, record[`${party}Name`]),
        row('联系人', record[`${party}Contact`]),
        row('手机', record[`${party}MobilePhone`]),
        row('固定电话', record[`${party}Telephone`]),
        row('交接地址', record[`${party}Address`]),
      ],
    };
  });
}

export function cargoSection(record: Consignment, weightUnit: string): DetailSection {
  // Joins figure and unit into one text: 12.5 and 方 give "12.5方". A zero is kept as "0方", because
  // ?? replaces only null and undefined.
  const measured = (value: number | undefined, unit: string): string => (value ?? '') + unit;
  const rows = [
    row('品名', record.cargoName),
    row('包装', record.packing),
    row('尺寸', record.size),
    row('件数', record.numberOfPackage),
    row('净重', measured(record.netWeight, weightUnit)),
    row('毛重', measured(record.grossWeight, weightUnit)),
    row('体积', measured(record.volume, '方')),
    row('保险价值', record.insuranceValue),
    row('交接数量', record.deliveryAmount),
    row('交接单位', KivEnum.getDisplayName(DeliveryUnitEnum, record.deliveryUnit)),
    row('ChargeAmount', record.chargeAmount),
    row('ChargeUnit', KivEnum.getDisplayName(ChargeUnitEnum, record.chargeUnit)),
  ];
  return { heading: '货物', rows };
}

/** How it travels. */
export const carriage = ({ carrierType, routeType, transportationMode }: Consignment): DetailRow[] => [
  row('CarrierType', KivEnum.getDisplayName(CarrierTypeEnum, carrierType)),
  row('RouteType', KivEnum.getDisplayName(RouteTypeEnum, routeType)),
  row('TransportationMode', KivEnum.getDisplayName(TransportationModeEnum, transportationMode)),
];

/** Where it goes, what was noted, and who wrote it. */
export function placesAndNotes(record: Consignment): DetailRow[] {
  // Rows from acts are spread in last, so they follow the remark however many there are.
  return [
    row('StartingPlace', record.startingPlace),
    row('EndPlace', record.endPlace),
    row('AttachNote', record.attachNote),
    row('Remark', record.remark),
    ...acts(record),
  ];
}
