import { inject } from '@angular/core';
import type { Params } from '@angular/router';
import { map, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { GetIncomesInput } from '@api/finance/income-query';
import { IncomeStatisticServiceProxy, OutgoStatisticServiceProxy } from '@api/finance/income-outgo-statistic-service';
import { GetOutgoesInput } from '@api/finance/outgo-query';
import { TransportationServiceTypeEnum } from '@api/transport/enums';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import { TransportationStatisticServiceProxy } from '@api/transport/transportation-statistic-service';
import { GetBillsInput } from '@api/waybills/bill-query';
import { BillStatisticServiceProxy } from '@api/waybills/bill-statistic-service';
import { GetCargoesInput } from '@api/waybills/cargo-query';
import { PositionTypeEnum } from '@api/waybills/enums';
import { GetPositionCargoBillsInput } from '@api/waybills/position-cargo-bill-query';
import { PositionCargoBillStatisticServiceProxy } from '@api/waybills/position-cargo-bill-statistic-service';
import { KivBranch } from '@core/branch';
import { TenantSettings } from '@core/tenant-settings';
import { esQueryAt } from '@freight/es-query';
import { tripSide } from '@freight/trip-side';
import { periodOf } from '@kiv/format/period';
import { now, type Dayjs } from '@platform/date';

/** The localization key of its label, the summary's field, and its unit. */
export type Line = readonly [label: string, field: string, unit: string];

/** The business that the figures are about. */
interface Scope {
  branchId?: Id;
  esQuery?: boolean;
  operationTimeFrom: Dayjs;
  operationTimeTo: Dayjs;
}

/** A part of the business with its figures, and the list behind them. */
interface Tile {
  /** Localization key. */
  name: string;
  icon: string;
  right: string;
  lines: readonly Line[];
  ask: (scope: Scope) => Observable<object | null | undefined>;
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

function trips(name: keyof typeof TransportationServiceTypeEnum, icon: string): Tile {
  const statistic = inject(TransportationStatisticServiceProxy);
  const transportationServiceType = TransportationServiceTypeEnum[name];
  return {
    name,
    icon,
    right: 'Transportations',
    lines: [['Count', 'count', '车'], ['LineNumber', 'lineNumber', '票'], ...quantities],
    ask: (scope) => {
      const esQuery = tripSide(transportationServiceType, scope.esQuery);
      const input = new GetTransportationsInput({ ...scope, esQuery, transportationServiceType });
      return statistic.getTransportationSummary(input);
    },
    path: 'transportations',
    queryParams: (chosen) => ({
      transportationServiceType,
      esQuery: tripSide(transportationServiceType, chosen) || undefined,
    }),
  };
}

/** What lies there now, whatever the period: the same cargo as in the list that opens. */
function stock(name: keyof typeof PositionTypeEnum, icon: string, path: string): Tile {
  const statistic = inject(PositionCargoBillStatisticServiceProxy);
  const tenantSettings = inject(TenantSettings);
  const ask: Tile['ask'] = ({ branchId }) => {
    const place = { branchId, positionType: PositionTypeEnum[name], reportTime: now() };
    const lastDays = periodOf({}, 'moveInTime', tenantSettings.querySpan);
    const input = new GetPositionCargoBillsInput({
      objectPosition: new GetObjectPositionsInput({ ...place, ...lastDays }),
      cargo: new GetCargoesInput(),
      bill: new GetBillsInput(),
    });
    return statistic.getPositionCargoBillSummary(input).pipe(map((summary) => summary?.objectPositionStatistic));
  };
  return { name, icon, right: name + 's', lines: [['LineNumber', 'count', '票'], ...quantities], ask, path };
}

/** In the order in which they are shown and asked for. */
export function overviewTiles(): Tile[] {
  const billStatistic = inject(BillStatisticServiceProxy);
  const incomeStatistic = inject(IncomeStatisticServiceProxy);
  const outgoStatistic = inject(OutgoStatisticServiceProxy);
  const kivBranch = inject(KivBranch);
  /** The list of bills begins with the branch's own side. */
  const otherSide = (chosen?: boolean): Params =>
    chosen === (esQueryAt(kivBranch.current) ?? false) ? {} : { esQuery: chosen };
  return [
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
      ask: (scope) => billStatistic.getBillSummary(new GetBillsInput(scope)),
      path: 'bills',
      queryParams: otherSide,
    },
    trips('MainLine', 'train-outline'),
    trips('AcceptGoods', 'enter-outline'),
    trips('DeliverGoods', 'exit-outline'),
    trips('ShortDistanceConnection', 'bus-outline'),
    {
      name: 'Income',
      icon: 'arrow-down-circle-outline',
      right: 'Incomes',
      lines: payments,
      ask: (scope) => incomeStatistic.getIncomeSummary(new GetIncomesInput(scope)),
      path: 'incomes',
    },
    {
      name: 'Outgo',
      icon: 'arrow-up-circle-outline',
      right: 'Outgoes',
      lines: payments,
      ask: (scope) => outgoStatistic.getOutgoSummary(new GetOutgoesInput(scope)),
      path: 'outgoes',
    },
    stock('SSStock', 'file-tray-stacked-outline', 'ss-stocks'),
    stock('ESStock', 'albums-outline', 'es-stocks'),
    stock('SSAgent', 'home-outline', 'ss-agents'),
    stock('ESAgent', 'business-outline', 'es-agents'),
  ];
}
