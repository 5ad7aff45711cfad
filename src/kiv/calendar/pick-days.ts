import type { KivModalService } from '@kiv/modal/modal.service';
import type { Dayjs } from '@platform/date';

/** Lets the user pick a period of whole days. After a cancelled calendar nothing is taken. */
export async function pickDays(
  modal: KivModalService,
  [from, to]: readonly (Dayjs | undefined)[],
  take: (from: Dayjs, to: Dayjs) => void,
): Promise<void> {
  const calendar = import('./date-range-calendar.modal').then((m) => m.DateRangeCalendarModal);
  await modal.open(calendar, { options: { defaultDateRange: { from, to } } }, (chosen) => {
    if (chosen) take(chosen.from.dateObj, chosen.to.dateObj.endOf('day'));
  });
}
