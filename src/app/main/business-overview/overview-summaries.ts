import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { GetIncomesInput } from '@api/finance/income-query';
import { IncomeStatisticServiceProxy, OutgoStatisticServiceProxy } from '@api/finance/income-outgo-statistic-service';
import { GetOutgoesInput } from '@api/finance/outgo-query';
import type { TransportationServiceTypeEnum } from '@api/transport/enums';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import { TransportationStatisticServiceProxy } from '@api/transport/transportation-statistic-service';
import { GetBillsInput } from '@api/waybills/bill-query';
import { BillStatisticServiceProxy } from '@api/waybills/bill-statistic-service';
import { GetCargoesInput } from '@api/waybills/cargo-query';
import type { PositionTypeEnum } from '@api/waybills/enums';
import { GetPositionCargoBillsInput } from '@api/waybills/position-cargo-bill-query';
import { PositionCargoBillStatisticServiceProxy } from '@api/waybills/position-cargo-bill-statistic-service';
import { TenantSettings } from '@core/tenant-settings';
import { periodOf } from '@kiv/format/period';
import { now, type Dayjs } from '@platform/date';

/** The business that the figures are about. */
export interface Scope {
  branchId?: Id;
  esQuery?: boolean;
  operationTimeFrom: Dayjs;
  operationTimeTo: Dayjs;
}
export type Summary = Observable<object | null | undefined>;

/** Asks for the figures of the overview. */
@Injectable({ providedIn: 'root' })
export class OverviewSummaries {
  private readonly billStatistic = inject(BillStatisticServiceProxy);
  private readonly transportationStatistic = inject(TransportationStatisticServiceProxy);
  private readonly incomeStatistic = inject(IncomeStatisticServiceProxy);
  private readonly outgoStatistic = inject(OutgoStatisticServiceProxy);
  private readonly positionCargoBillStatistic = inject(PositionCargoBillStatisticServiceProxy);
  private readonly tenantSettings = inject(TenantSettings);

  getBillSummary(scope: Scope): Summary {
    return this.billStatistic.getBillSummary(new GetBillsInput(scope));
  }
  getTransportationSummary(scope: Scope, transportationServiceType: TransportationServiceTypeEnum): Summary {
    const input = new GetTransportationsInput({ ...scope, transportationServiceType });
    return this.transportationStatistic.getTransportationSummary(input);
  }
  getIncomeSummary({ branchId, operationTimeFrom, operationTimeTo }: Scope): Summary {
    const input = new GetIncomesInput({ branchId, operationTimeFrom, operationTimeTo });
    return this.incomeStatistic.getIncomeSummary(input);
  }
  getOutgoSummary({ branchId, operationTimeFrom, operationTimeTo }: Scope): Summary {
    const input = new GetOutgoesInput({ branchId, operationTimeFrom, operationTimeTo });
    return this.outgoStatistic.getOutgoSummary(input);
  }

  /** What lies there now, whatever the period: the same cargo as in the list that opens. */
  getPositionCargoBillSummary({ branchId }: Scope, positionType: PositionTypeEnum): Summary {
    const input = new GetPositionCargoBillsInput({
      objectPosition: new GetObjectPositionsInput({
        branchId,
        positionType,
        reportTime: now(),
        ...periodOf({}, 'moveInTime', this.tenantSettings.querySpan),
      }),
      cargo: new GetCargoesInput(),
      bill: new GetBillsInput(),
    });
    return this.positionCargoBillStatistic
      .getPositionCargoBillSummary(input)
      .pipe(map((summary) => summary?.objectPositionStatistic));
  }
}
