import { inject, Injectable } from '@angular/core';
import type { BillListDto } from '@api/waybills/bill-records';
import { AppLocalizationService } from '@core/localization';
import { AppSessionService } from '@core/session';
import { KivPictureHelperService } from '@kiv/device/picture';
import { KivBprinter } from '@kiv/device/printer/printer.service';
import { QrTSC, type LabelCell } from '@kiv/device/printer/qr-tsc';
import { KivDynamicFormUtility } from '@kiv/form/layout/dynamic-form-utility';
import { KivLogService } from '@kiv/messages/log';
import { SettingService } from '@platform/framework/services';
import { withTexts, type BillOfForm } from './bill-texts';
import { LabelFormLayout, type LaidOutCell } from './label-form-layout';
import { LCLBillPrint } from './lcl-bill-label';

/** Prints the label that goes onto the cargo of a bill. */
@Injectable({ providedIn: 'root' })
export class KivPrintLCLBillService {
  private readonly kivBprinter = inject(KivBprinter);
  private readonly qrTSC = inject(QrTSC);
  private readonly kivPictureHelperService = inject(KivPictureHelperService);
  private readonly utility = inject(KivDynamicFormUtility);
  private readonly localization = inject(AppLocalizationService);
  private readonly setting = inject(SettingService);
  private readonly session = inject(AppSessionService);
  private readonly log = inject(KivLogService);

  /** The bill is printed as it is given. Resolves when the user has learned how it went. */
  print(bill: BillOfForm): Promise<void> {
    return this.kivBprinter.print(() => this.labelOf(withTexts(bill, this.localization.l('MultiPaymentMode'))));
  }

  private async labelOf(bill: BillListDto): Promise<string> {
    const { qrTSC } = this;
    // Both are asked for at once: a label that is given up takes its requests along, and sends none later.
    const [logo, contents] = await Promise.all([this.logo(), this.tableOf(bill)]);
    return [
      qrTSC.initiate(568, 640),
      qrTSC.setmag(0, 0),
      logo,
      this.linkTo(bill),
      qrTSC.table({ pageWidth: 564, startY: 80, lineFontHeight: 20, contents }),
      qrTSC.print,
    ].join('');
  }

  private async tableOf(bill: BillListDto): Promise<LabelCell[][]> {
    const layout = new LabelFormLayout();
    layout.processSettings(await this.utility.customize(LCLBillPrint));
    const valueOf = ({ type, item }: LaidOutCell): unknown =>
      type === 'title' ? this.localization.l(item.title) : bill[item.field as keyof BillListDto] || '';
    return layout.processedItems.map((row) => row.map((cell) => ({ value: valueOf(cell), width: cell.width / 24 })));
  }

  /** The page of the bill for the customer, where the tenant offers one. */
  private linkTo({ id }: BillListDto): string {
    const address = this.setting.get('WeiXinSettingNames.ServiceUrl');
    if (!address) return '';
    const link = `${address}/app/main/bill-detail?t=${this.session.tenantId}&b=${id}`;
    return this.qrTSC.qrcode(432, 0, link, 2, 3);
  }

  private async logo(): Promise<string> {
    try {
      const address = new URL('assets/img/label-logo.svg', document.baseURI).href;
      const { width, height, data } = await this.kivPictureHelperService.getImageData(address);
      return this.qrTSC.graphics('EG', Math.ceil(width / 8), height, 0, 0, dotsOf(data, width));
    } catch (error) {
      this.log.error(error); // a label without it is better than none
      return '';
    }
  }
}

/** Red, green, blue and alpha bytes become one bit a dot, in rows of whole bytes, as hexadecimal text. */
export function dotsOf(pixels: ArrayLike<number>, width: number): string {
  const isDark = (x: number, y: number): boolean => {
    const start = (y * width + x) * 4;
    return x < width && pixels[start + 3] > 127 && pixels[start] + pixels[start + 1] + pixels[start + 2] < 384;
  };
  let dots = '';
  for (let y = 0; y * width * 4 < pixels.length; y++)
    for (let x = 0; x < width; x += 8) {
      const byte = Array.from({ length: 8 }, (_, bit) => (isDark(x + bit, y) ? 1 : 0)).join('');
      dots += parseInt(byte, 2).toString(16).padStart(2, '0');
    }
  return dots;
}
