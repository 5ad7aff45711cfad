import { afterNextRender, Component, ElementRef, inject, Injector, input, signal } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import type { KivFormElement } from '@kiv/form/definition';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivAlertService } from '@kiv/messages/alert';
import type { CargoLine } from './cargo-line';
import { getTitle, type CargoList } from './cargo-list';
import { LclBillCargoComponent } from './lcl-bill-cargo.component';

/** The cargo lines of a bill as panels that fold. */
@Component({
  selector: 'lcl-bill-cargoes',
  imports: [pageControls, LclBillCargoComponent],
  template: `
    @for (cargo of cargoes().lines(); track cargo) {
      @let name = cargo.form.current()['cargoName'];
      @let isOpen = $index < 3 || !cargo.isStored || unfolded().has(cargo);
      <details class="kiv-section" [open]="isOpen" (toggle)="unfold(cargo)">
        <summary>
          <span class="ugc-none">{{ getTitle($index) }}</span>
          <span class="name ugc-auto kiv-medium kiv-text-ellipsis">{{ name }}</span>
          @if (!readonly()) {
            <button
              type="button"
              class="kiv-header-button"
              [attr.aria-label]="'删除' + getTitle($index)"
              (click)="$event.preventDefault(); remove(cargo, $index)"
            >
              <ion-icon name="trash-outline" aria-hidden="true" />
            </button>
          }
        </summary>
        @if (cargo.isStored && cargo.isLeftOut) {
          <p>品名已清空，保存后将删除此货物。</p>
        }
        @if (isOpen) {
          <lcl-bill-cargo
            [cargo]="cargo"
            [formItems]="formItems()"
            [readonly]="readonly()"
            (onValueChange)="cargoes().takeEntries()"
            (focusout)="cargoes().settle()"
          />
        }
      </details>
    }
    @if (!readonly()) {
      <ion-button expand="block" fill="outline" (click)="add()">添加货物</ion-button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      padding: 10px 0;
      background: var(--ion-background-color);
    }
    /* The rows above and below end round, like the cards between them. */
    :host::before,
    :host::after {
      content: '';
      position: absolute;
      inset: -12px 0 auto;
      height: 12px;
      border-radius: 0 0 12px 12px;
      box-shadow: 0 0 0 6px var(--ion-background-color);
      clip-path: inset(0);
      pointer-events: none;
    }
    :host::after {
      inset: auto 0 -12px;
      border-radius: 12px 12px 0 0;
    }
    details {
      margin: 0 0 10px;
      overflow: hidden;
    }
    .name {
      font-weight: 400;
    }
    summary button {
      flex: none;
      margin: -7px 0;
      color: var(--kiv-muted);
      font-size: 1.125rem;
    }
    p {
      margin: 0;
      padding: 0 12px 8px;
      color: var(--ion-color-danger);
      font-size: 0.8125rem;
    }
    ion-button {
      margin: 0;
    }
  `,
})
export class LclBillCargoesComponent {
  readonly cargoes = input.required<CargoList>();
  readonly formItems = input.required<KivFormElement[][]>();
  readonly readonly = input(false);
  private readonly alert = inject(KivAlertService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  protected readonly getTitle = getTitle;
  /** Of a hundred lines only those are drawn whose panel was open. They stay, with what was typed. */
  protected readonly unfolded = signal<ReadonlySet<CargoLine>>(new Set());

  protected unfold(cargo: CargoLine): void {
    this.unfolded.update((lines) => new Set(lines).add(cargo));
  }

  /** The new line is ready to be written in. */
  @preventRepeatedTaps()
  add(): void {
    this.cargoes().add();
    afterNextRender(() => this.element.querySelector<HTMLElement>(':scope > details:last-of-type input')?.focus(), {
      injector: this.injector,
    });
  }

  @preventRepeatedTaps()
  async remove(cargo: CargoLine, index: number): Promise<void> {
    this.cargoes().takeEntries();
    if (cargo.isStored || !cargo.isBlank) {
      const name = String(cargo.current['cargoName'] ?? '');
      if (!(await this.alert.confirm(`要删除${getTitle(index)} ${name} 吗？`))) return;
    }
    this.cargoes().remove(cargo);
  }
}
