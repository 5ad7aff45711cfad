import type { Params } from '@angular/router';
import { TransportationServiceTypeEnum } from '@api/transport/enums';
import { PositionTypeEnum } from '@api/waybills/enums';
import type { OverviewSummaries, Scope, Summary } from './overview-summaries';

/** The localization key of its label, the summary's field, and its unit. */
export type Line = readonly [label: string, field: string, unit: string];

/** A part of the business with its figures, and the list behind them. */
interface Tile {
  /** Localization key. */
  name: string;
  icon: string;
  right: string;
  lines: readonly Line[];
  ask: (summaries: OverviewSummaries, scope: Scope) => Summary;
  path: string;
  queryParams?: (esQuery?: boolean) => Params;
}

const quantities: readonly Line[] = [
  ['NumberOfPackage', 'numberOfPackage', '件'],
  ['NetWeight', 'netWeight', 'weight'],
  ['GrossWeight', 'grossWeight', 'weight'],
  ['Volume', 'volume', 'volume'],
];
const payments: readonly Line[] = [
  ['Count', 'count', '笔'],
  ['Amount', 'amount', 'money'],
];

const trips = (
  name: keyof typeof TransportationServiceTypeEnum,
  icon: string,
  esQuery: (chosen?: boolean) => boolean | undefined,
): Tile => ({
  name,
  icon,
  right: 'Transportations',
  lines: [['Count', 'count', '车'], ['LineNumber', 'lineNumber', '票'], ...quantities],
  ask: (summaries, scope) => summaries.getTransportationSummary(scope, TransportationServiceTypeEnum[name]),
  path: 'transportations',
  queryParams: (chosen) => ({
    transportationServiceType: TransportationServiceTypeEnum[name],
    esQuery: esQuery(chosen) || undefined,
  }),
});

const stock = (name: keyof typeof PositionTypeEnum, icon: string, path: string): Tile => ({
  name,
  icon,
  right: name + 's',
  lines: [['LineNumber', 'count', '票'], ...quantities],
  ask: (summaries, scope) => summaries.getPositionCargoBillSummary(scope, PositionTypeEnum[name]),
  path,
});

/** In the order in which they are shown and asked for. */
export const tiles: readonly Tile[] = [
  {
    name: 'Bill',
    icon: 'document-text-outline',
    right: 'Bills',
    lines: [
      ['LineNumber', 'count', '票'],
      ['BillFeeAmount', 'feeAmount', 'money'],
      ['BillCostAmount', 'costAmount', 'money'],
      ['GrossProfit', 'grossProfit', 'money'],
      ['GrossProfitMargin', 'grossProfitMargin', '%'],
    ],
    ask: (summaries, scope) => summaries.getBillSummary(scope),
    path: 'bills',
  },
  trips('MainLine', 'train-outline', (chosen) => chosen),
  trips('AcceptGoods', 'enter-outline', () => true),
  trips('DeliverGoods', 'exit-outline', () => false),
  trips('ShortDistanceConnection', 'bus-outline', (chosen) => chosen),
  {
    name: 'Income',
    icon: 'arrow-down-circle-outline',
    right: 'Incomes',
    lines: payments,
    ask: (summaries, scope) => summaries.getIncomeSummary(scope),
    path: 'incomes',
  },
  {
    name: 'Outgo',
    icon: 'arrow-up-circle-outline',
    right: 'Outgoes',
    lines: payments,
    ask: (summaries, scope) => summaries.getOutgoSummary(scope),
    path: 'outgoes',
  },
  stock('SSStock', 'file-tray-stacked-outline', 'ss-stocks'),
  stock('ESStock', 'albums-outline', 'es-stocks'),
  stock('SSAgent', 'home-outline', 'ss-agents'),
  stock('ESAgent', 'business-outline', 'es-agents'),
];
