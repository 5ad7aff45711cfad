import {
  afterNextRender,
  Component,
  computed,
  input,
  linkedSignal,
  signal,
  viewChild,
  type ElementRef,
} from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { now, type Dayjs } from '@platform/date';
import {
  dayOf,
  monthOf,
  monthsBetween,
  monthsFrom,
  startOf,
  tapDay,
  TITLE_HEIGHT,
  WEEK_HEIGHT,
  type Day,
  type Period,
} from './months';

/** The first and the last day, each as its start in the tenant's zone. */
type DateRange = Record<'from' | 'to', { dateObj: Dayjs }>;

const MONTHS_BACK = 120;
const MONTHS_AHEAD = 24;

/** Lets the user choose a period by its first and last day. */
@Component({
  selector: 'kiv-date-range-calendar',
  host: { class: 'ion-page', '[style.--title-height.px]': 'titleHeight', '[style.--week-height.px]': 'weekHeight' },
  imports: [pageControls],
  templateUrl: './date-range-calendar.modal.html',
  styleUrl: './date-range-calendar.modal.css',
})
export class DateRangeCalendarModal extends KivModalPageBase<DateRange> {
  readonly options = input<{ defaultDateRange?: { from?: Dayjs; to?: Dayjs } }>({});
  readonly titleHeight = TITLE_HEIGHT;
  readonly weekHeight = WEEK_HEIGHT;
  readonly today = dayOf(now());

  private readonly preselected = computed<Period>(() => {
    const { from, to } = this.options().defaultDateRange ?? {};
    return from && to ? tapDay({ from: dayOf(from) }, dayOf(to)) : {};
  });
  readonly period = linkedSignal(() => this.preselected());
  readonly months = linkedSignal(() => {
    const { from = this.today, to = this.today } = this.preselected();
    const first = monthOf(Math.min(from, this.today)) - MONTHS_BACK;
    return monthsFrom(first, monthOf(Math.max(to, this.today)) + MONTHS_AHEAD - first);
  });
  /** Only the months around the visible ones have their days. */
  readonly drawn = signal({ first: 0, last: -1 }, { equal: (a, b) => a.first === b.first && a.last === b.last });
  /** The place of the uppermost month in view. */
  private readonly upper = signal(0);
  readonly year = computed(() => Math.floor(this.months()[this.upper()].number / 12));
  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');

  constructor() {
    super();
    afterNextRender(() => {
      const element = this.scroller().nativeElement;
      // Not in the template: each step of scrolling would redraw the screen.
      element.addEventListener('scroll', () => this.draw(), { passive: true });
      element.scrollTop = this.startingPlace(element.clientHeight);
      this.draw(0); // the months around follow with the scroll event
    });
  }

  look(day: Day): string {
    const { from = Infinity, to = from } = this.period();
    if (day < from || day > to) return '';
    return 'within' + (day === from ? ' from' : '') + (day === to ? ' to' : '');
  }

  tap(day: Day): void {
    this.period.update((period) => tapDay(period, day));
  }

  /** A licence is valid for years, and nobody wants to scroll through all their months. */
  turn(years: number): void {
    const months = this.months();
    const month = Math.max(0, Math.min(this.upper() + 12 * years, months.length - 1));
    this.scroller().nativeElement.scrollTop = months[month].top;
  }

  /** Both days are chosen. */
  finish(): Promise<void> {
    const { from, to } = this.period();
    return this.close({ from: { dateObj: startOf(from!) }, to: { dateObj: startOf(to!) } });
  }

  /** The end of the period is in view, and its start when there is room for both. */
  private startingPlace(height: number): number {
    const { from = this.today, to = this.today } = this.period();
    const months = this.months();
    const [first, last] = [from, to].map((day) => months[monthOf(day) - months[0].number]);
    return Math.max(first.top, last.top + last.height - height);
  }

  private draw(screensAround = 1): void {
    const { scrollTop, clientHeight } = this.scroller().nativeElement;
    const around = screensAround * clientHeight;
    const drawn = monthsBetween(this.months(), scrollTop - around, scrollTop + clientHeight + around);
    this.drawn.set(drawn);
    this.upper.set(monthsBetween(this.months(), scrollTop + TITLE_HEIGHT, scrollTop + TITLE_HEIGHT).first);
    const { number, top, height } = this.months().at(-1)!;
    if (drawn.last > this.months().length - MONTHS_AHEAD / 2)
      this.months.update((months) => [...months, ...monthsFrom(number + 1, MONTHS_AHEAD, top + height)]);
  }
}
