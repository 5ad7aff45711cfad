/*
 * Turns a bill or an offer into labelled rows for a detail view. One function returns finished
 * sections for sender, receiver and cargo; the other returns bare rows, so that the caller can
 * slip its own in and choose the heading. Both only read the record, and enum values pass through
 * KivEnum so that names are shown instead of stored values.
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

type Consignment = EditBillDto | EditOfferDto;

/** What a detail tells of who sends what to whom. */
export function consignmentDetail(record: Consignment, weightUnit: string): DetailSection[] {
  // The field names are put together from the side: with 'sender' the first row reads
  // record.senderName. The heading also labels that row, so the name stands beside 发货方 or 收货方.
  const party = (heading: string, who: 'sender' | 'receiver'): DetailSection => ({
    heading,
    rows: [
      row(heading, record[`${who}Name`]),
      row('联系人', record[`${who}Contact`]),
      row('手机', record[`${who}MobilePhone`]),
      row('固定电话', record[`${who}Telephone`]),
      row('交接地址', record[`${who}Address`]),
    ],
  });
  // The unit goes to row as an argument of its own, apart from the figure, so weights follow the
  // caller's weightUnit while volume is fixed to 方.
  const cargo = [
    row('品名', record.cargoName),
    row('包装', record.packing),
    row('尺寸', record.size),
    row('件数', record.numberOfPackage),
    row('净重', record.netWeight, weightUnit),
    row('毛重', record.grossWeight, weightUnit),
    row('体积', record.volume, '方'),
    row('保险价值', record.insuranceValue),
    row('交接数量', record.deliveryAmount),
    row('交接单位', KivEnum.getDisplayName(DeliveryUnitEnum, record.deliveryUnit)),
    row('ChargeAmount', record.chargeAmount),
    row('ChargeUnit', KivEnum.getDisplayName(ChargeUnitEnum, record.chargeUnit)),
  ];
  return [party('发货方', 'sender'), party('收货方', 'receiver'), { heading: '货物', rows: cargo }];
}

/** How and where it travels, what was noted, and who wrote it. What only bills or only offers say stands in between. */
export function basicRows(record: Consignment, own: DetailRow[]): DetailRow[] {
  // The rows of the caller keep their order between the mode of transport and the places; own
  // itself isn't changed.
  return [
    row('CarrierType', KivEnum.getDisplayName(CarrierTypeEnum, record.carrierType)),
    row('RouteType', KivEnum.getDisplayName(RouteTypeEnum, record.routeType)),
    row('TransportationMode', KivEnum.getDisplayName(TransportationModeEnum, record.transportationMode)),
    ...own,
    row('StartingPlace', record.startingPlace),
    row('EndPlace', record.endPlace),
    row('AttachNote', record.attachNote),
    row('Remark', record.remark),
    ...acts(record),
  ];
}
