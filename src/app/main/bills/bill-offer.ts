import { inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { HeldRefusal } from '@core/held-refusal';

/** The offer from which a bill was made. The bill can be worked on while it comes, and without it. */
export class BillOffer {
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  private id?: Id;
  readonly record = signal<EditOfferDto | undefined>(undefined);
  /** What stands in its place while it comes, and when it can't be read. */
  readonly gap = signal('');

  async read(id?: Id): Promise<void> {
    if (id === this.id) return;
    this.id = id;
    this.show(undefined, id ? '…' : '');
    if (!id) return;
    // The gap tells of a failure: whoever may see no offers would else get a message with each of their bills.
    const ask = () => firstValueFrom(this.offerServiceProxy.getOfferForEdit(id));
    const offer = await new HeldRefusal().during(ask).catch(() => undefined);
    if (id !== this.id) return;
    if (offer?.id) return this.show(offer, '');
    this.id = undefined; // the next reading of the bill tries again
    this.show(undefined, '加载失败');
  }

  private show(offer: EditOfferDto | undefined, gap: string): void {
    this.record.set(offer);
    this.gap.set(gap);
  }
}
