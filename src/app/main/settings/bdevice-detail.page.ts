/*
 * Shows one printer with buttons to connect, disconnect and print a test, and a switch for
 * connecting automatically. The state is read from the device that the opener passes in, and the
 * work is left to the printer service. The switch also appears for a printer that cannot be found,
 * so its automatic connection can be changed while it is out of reach.
 */
import { Component, inject, input } from '@angular/core';
import { ObjectTypeEnum } from '@api/finance/enums';
import { pageControls } from '@kiv/controls/page';
import type { PrinterDevice } from '@kiv/device/printer/printer-device';
import { KivBprinter } from '@kiv/device/printer/printer.service';
import { QrTSC } from '@kiv/device/printer/qr-tsc';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { SwitchRowComponent } from './switch-row.component';

/** Connects one label printer, and tries it. */
@Component({
  selector: 'app-bdevice-detail',
  imports: [pageControls, KivModalHeaderComponent, SwitchRowComponent],
  template: `
    <kiv-modal-header heading="蓝牙管理" />
    <ion-content>
      @let printer = device();
      <section>
        <h2>{{ printer.title }}</h2>
        @if (printer.isDisabled()) {
          <p>未能搜索到该设备，请检查！</p>
        }
        @if (printer.isConnected()) {
          <ion-button expand="block" color="danger" (click)="disconnect()">断开</ion-button>
          <ion-button expand="block" (click)="print()">打印测试页</ion-button>
        } @else {
          <ion-button expand="block" [disabled]="printer.isDisabled()" (click)="connect()">连接</ion-button>
        }
      </section>
      @if (printer.isConnected() || printer.isAutoConnect() || printer.isDisabled()) {
        <div class="kiv-input-list">
          <app-switch-row
            heading="自动连接"
            [checked]="printer.isAutoConnect()"
            (checkedChange)="kivBprinter.configAutoConnect(printer, $event)"
          />
        </div>
      }
    </ion-content>
  `,
  styles: `
    section {
      padding: 16px 12px;
    }
    h2 {
      margin: 0 0 12px;
      font-size: 1.125rem;
    }
    p {
      color: var(--ion-color-danger);
    }
    ion-button + ion-button {
      margin-top: 12px;
    }
  `,
})
export class BdeviceDetailPage extends KivModalPageBase {
  /**
   * Angular throws when a required input is read before it is set, so the device is read in the
   * methods and the template, not in a field initializer.
   */
  readonly device = input.required<PrinterDevice>();
  readonly kivBprinter = inject(KivBprinter);
  private readonly qrTSC = inject(QrTSC);

  // What the printer refuses, or the user declines, has been told by the service.
  @preventRepeatedTaps()
  connect(): Promise<void> {
    // The catch turns a refusal into a resolved promise, so the promise does not tell whether the
    // printer is connected; isConnected() of the device does.
    return this.kivBprinter.connect(this.device()).catch((reason) => this.log.info(reason));
  }
  @preventRepeatedTaps()
  disconnect(): Promise<void> {
    // No device is passed, so which connection ends is up to the service and not to this page's
    // input.
    return this.kivBprinter.disconnect().catch((reason) => this.log.info(reason));
  }

  @preventRepeatedTaps()
  print(): Promise<void> {
    // A function is passed, not finished text, so the labels are built when the service asks for
    // them.
    return this.kivBprinter.print(() => this.testPage());
  }

  /** Three labels that show codes, large type and upright type. */
  private testPage(): string {
    const { qrTSC } = this;
    // The same text goes into both QR codes, on the first and the third label, so scanning either
    // must give the same result.
    const record = JSON.stringify({ id: '08d5ec71-d17e-4c28-ded5-d0e117fef575', objectType: ObjectTypeEnum.Car });
    // Mixes a Chinese character with Latin letters, so the test tries both kinds of type.
    const plate = '苏ABCDEF';
    // Each label runs from `initiate` to `print`, with its content between them, so keep the
    // commands in this order. The third label sets the magnification back to 0, 0 after the 3, 3
    // of the second. The first two are centred and pass 0 as the first position; the third is not
    // centred and places its code at 80 and its text at 420.
    return [
      qrTSC.initiate(568, 640),
      qrTSC.center,
      qrTSC.setmag(0, 0),
      qrTSC.qrcode(0, 72, record, 2, 14),
      qrTSC.print,

      qrTSC.initiate(568, 296),
      qrTSC.center,
      qrTSC.setmag(3, 3),
      qrTSC.text(0, 96, plate, 'TEXT', 7),
      qrTSC.print,

      qrTSC.initiate(568, 456),
      qrTSC.setmag(0, 0),
      qrTSC.qrcode(80, 80, record, 2, 8),
      qrTSC.text(420, 376, plate, 'VT', 7, 3),
      qrTSC.gapSense,
      qrTSC.print,
    ].join('');
  }
}
