/*
 * Turns an offer into the headed sections of its detail page. offerSections fixes the order, and
 * the helpers below it read the offer and supply the rows of one part each. The offer's own rows
 * are handed to basicRows, which returns the rows of the basic section.
 */
import { ConveyanceTypeEnum } from '@api/trade/enums';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { DeliveryModeEnum, PaymentModeEnum } from '@api/waybills/enums';
import { basicRows, consignmentDetail } from '@freight/consignment-detail';
import { KivEnum } from '@kiv/enum/enum';
import { row, type DetailRow, type DetailSection } from '@kiv/detail/detail-section.component';
import { formatTime } from '@kiv/format/time';
import { priceFields, type PriceSide } from './offer-prices';

/**
 * A price in the sixth to sixteenth field gets no row here.
 */
const SHOWN_PRICES = 5;

/** Every section below the check and the approvals, in the order of the screen. */
export function offerSections(offer: EditOfferDto, weightUnit: string): DetailSection[] {
  return [
    { heading: '合同', rows: contractRows(offer) },
    ...consignmentDetail(offer, weightUnit),
    { heading: '基本信息', rows: basicRows(offer, ownRows(offer)) },
    { heading: '应收单价', rows: priceRows(offer, 'fee', 'OfferFee') },
    { heading: '应付单价', rows: priceRows(offer, 'cost', 'OfferCost') },
    { heading: '财务核算', rows: accountingRows(offer) },
  ];
}

function contractRows({ isContracted, contractTime, contractNumber }: EditOfferDto): DetailRow[] {
  // Only a plain false says that no contract was signed. A missing value gets past this line and
  // yields no rows at all.
  if (isContracted === false) return [row('未签合同', '')];
  if (!isContracted) return [];
  return [row('已签合同', ''), row('签订时间', formatTime(contractTime)), row('合同编号', contractNumber)];
}

function ownRows(offer: EditOfferDto): DetailRow[] {
  const name = KivEnum.getDisplayName;
  return [
    row('ConveyanceType', name(ConveyanceTypeEnum, offer.conveyanceType)),
    row('DeliveryMode', name(DeliveryModeEnum, offer.deliveryMode)),
    row('PaymentMode', name(PaymentModeEnum, offer.paymentMode)),
    row('OfferOperationTime', formatTime(offer.operationTime)),
    row('OfferNumber', offer.offerNumber),
  ];
}

/**
 * Titles count from one and the index from zero: for the fees, index 0 gives the row
 * OfferFee1UnitPrice with the value of fee1UnitPrice.
 */
function priceRows(offer: EditOfferDto, side: PriceSide, title: string): DetailRow[] {
  const prices = priceFields(side).slice(0, SHOWN_PRICES);
  return [
    ...prices.map((field, index) => row(`${title}${index + 1}UnitPrice`, offer[field])),
    row(title + 'UnitPriceRemark', offer[`${side}UnitPriceRemark`]),
  ];
}

function accountingRows(offer: EditOfferDto): DetailRow[] {
  // Overview and accounting alternate, which makes six rows. The const assertion keeps the numbers
  // literal, so the compiler can check the composed field names against the offer.
  return ([1, 2, 3] as const).flatMap((n) => [
    row(`OfferCostOverview${n}`, offer[`costOverview${n}`]),
    row(`OfferCostAccounting${n}`, offer[`costAccounting${n}`]),
  ]);
}
