export enum ChartDateInterval {
  Daily = 1,
  Weekly = 2,
  Monthly = 3,
}

export enum SalesSummaryDatePeriod {
  Daily = 1,
  Weekly = 2,
  Monthly = 3,
}

export enum SubscriptionStartType {
  Free = 1,
  Trial = 2,
  Paid = 3,
}
