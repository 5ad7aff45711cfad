/*
 * Lists settlements under conditions, a title and a bill number that the opener passes as inputs.
 * The service answers with bare settlements, while the base class and the card expect rows that
 * hold one, so ask wraps each before the list sees it.
 */
import { Component, input } from '@angular/core';
import { map } from 'rxjs';
import { GetSettlementsInput } from '@api/finance/settlement-query';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivRowDirective } from '@kiv/list/row.directive';
import { SettlementCardComponent } from './settlement-card.component';
import { SettlementListPageBase, type SettlementRow } from './settlement-list-page-base';

/** The settlements of one bill, opened over it. */
@Component({
  selector: 'app-settlement-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  template: `
    <kiv-list-frame [heading]="title()" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementListPage extends SettlementListPageBase<SettlementRow, GetSettlementsInput> {
  readonly getSettlementsInput = input.required<Partial<GetSettlementsInput>>();
  readonly title = input.required<string>();
  readonly billNumber = input<string>();

  readonly query = new GetSettlementsInput();
  /**
   * Turns each item into { settlement } and keeps the rest of the page as it is. A null answer or
   * missing items pass through without an error.
   */
  readonly ask = (input: GetSettlementsInput) =>
    this.settlementServiceProxy
      .getSettlements(input)
      .pipe(map((page) => page && { ...page, items: page.items?.map((settlement) => ({ settlement })) }));

  protected override conditions(): Partial<GetSettlementsInput> {
    return this.getSettlementsInput();
  }

  /**
   * The same for every row, since the number comes from the input and not from the row.
   */
  protected objectName(): string | undefined {
    return this.billNumber();
  }

  about({ settlement }: SettlementRow) {
    // An empty partner shows as 无 under its label, whereas an empty contact drops its text, label
    // included.
    const { partner, contact } = settlement!;
    return [this.named('Partner', partner || '无'), contact && this.named('Contact', contact)];
  }
}
