/*
 * Searches for label printers and adds a row for each one as it is reported. The search starts
 * with the page and on a pull, both through `refresh`, and the rows collect in the `devices`
 * signal. The service's `isScaning` decides whether a new search may start and also drives the
 * notice on the page. A tap on a row opens the detail page for that device.
 */
import { Component, inject, signal, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { listControls } from '@kiv/controls/list';
import { KivNoDataComponent } from '@kiv/controls/no-data.component';
import { pageControls } from '@kiv/controls/page';
import type { PrinterDevice } from '@kiv/device/printer/printer-device';
import { KivBprinter } from '@kiv/device/printer/printer.service';
import { KivPullToRefreshComponent } from '@kiv/list/scrolling';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** The label printers nearby. Their search begins with the screen and ends with it. */
@Component({
  selector: 'app-bdevice-list',
  imports: [
    pageControls,
    listControls,
    IonSpinner,
    KivModalHeaderComponent,
    KivNoDataComponent,
    KivPullToRefreshComponent,
  ],
  template: `
    <kiv-modal-header heading="蓝牙设备" />
    <ion-content>
      <kiv-pull-to-refresh [source]="this" />
      @if (kivBprinter.isScaning()) {
        <p class="kiv-grid ug-content-center ug-align-center kiv-medium" role="status">
          <ion-spinner name="circles" aria-hidden="true" />正在刷新...
        </p>
      } @else if (!devices().length) {
        <kiv-no-data>
          <svg viewBox="0 0 24 24" aria-hidden="true"><path d="m6 7.5 11.5 9L12 21V3l5.5 4.5-11.5 9" /></svg>
        </kiv-no-data>
      }
      <ion-list>
        @for (device of devices(); track device.id) {
          <ion-item button detail (click)="showDetail(device)">
            <ion-icon slot="start" name="bluetooth-outline" aria-hidden="true" />
            <ion-label>
              <h2>{{ device.title }}</h2>
              <p>{{ device.id }}</p>
              <p class="kiv-grid">
                @if (device.isConnected()) {
                  <span class="kiv-chip connected">已连接</span>
                }
                @if (device.isDisabled()) {
                  <span class="kiv-chip missing">不可用/搜索不到</span>
                }
                @if (device.isAutoConnect()) {
                  <span class="kiv-chip">自动连接</span>
                }
              </p>
            </ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
  styles: `
    .connected {
      color: var(--ion-color-primary);
    }
    .missing {
      color: var(--ion-color-danger);
    }
  `,
})
export class BdeviceListPage extends KivModalPageBase implements OnInit {
  /**
   * Without an argument, takeUntilDestroyed needs an injection context, which a field initializer
   * has. Called inside `refresh` it would throw, so the operator is made once here and used again
   * for each search.
   */
  private readonly whenClosed = takeUntilDestroyed<PrinterDevice>();
  readonly kivBprinter = inject(KivBprinter);
  readonly devices = signal<PrinterDevice[]>([]);

  ngOnInit(): void {
    this.refresh();
  }

  /** A search that is running goes on, and so do its rows. The page has a notice of its own for it. */
  refresh(event?: CustomEvent): void {
    // The refresher is released before the check below can return; otherwise a pull during a
    // search would leave it hanging. ngOnInit passes no event, and the optional chain then skips
    // the call.
    void (event?.target as HTMLIonRefresherElement | undefined)?.complete();
    if (this.kivBprinter.isScaning()) return;
    // Has to come after the check: if two printers are listed and the search still runs, a pull
    // would otherwise wipe both, and the search might not report them again.
    this.devices.set([]);
    // The subscription ends when the page is destroyed, so a device reported later no longer
    // reaches the signal.
    this.kivBprinter
      .scan()
      .pipe(this.whenClosed)
      .subscribe({
        // A signal compares by identity, so a new array is needed; pushing into the old one would
        // not redraw the list. Repeated devices are not filtered out here, while the rows are
        // tracked by id, so a search is expected to report each printer once.
        next: (device) => this.devices.update((devices) => [...devices, device]),
        error: (reason) => this.log.info(reason), // the service has told the user
      });
  }

  @preventRepeatedTaps()
  async showDetail(device: PrinterDevice): Promise<void> {
    // The detail page's code is fetched on the first tap; later taps get the module that is
    // already loaded.
    const screen = import('./bdevice-detail.page').then((m) => m.BdeviceDetailPage);
    // The row's own device object is passed, not a copy, so both pages read the state of the same
    // printer.
    await this.modal.open(screen, { device });
  }
}
