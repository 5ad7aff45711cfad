/** What a stock list shows of its place. The names are localization keys. */
export enum ObjectPositionDisplayMode {
  CurrentList = 1,
  HistoryList = 2,
  MoveInHistory = 3,
  MoveOutHistory = 4,
  SSList = 5,
  GrossProfit = 7,
}
