import { inject, Injectable } from '@angular/core';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivPictureHelperService } from '../picture';
import { KivOCR, type LicenceWords } from './ocr';

/**
 * Lets the user photograph a licence and reads it. Resolves with the recognised words, or with nothing: then there is no
 * picture, or the user has been told why it can't be read.
 */
@Injectable({ providedIn: 'root' })
export class KivOCRHelperService {
  private readonly kivOCR = inject(KivOCR);
  private readonly pictures = inject(KivPictureHelperService);
  private readonly loading = inject(KivLoadingService);
  private readonly alert = inject(KivAlertService);

  async getVehicleLicense(): Promise<LicenceWords | undefined> {
    const image = await this.takePicture();
    return image && this.kivOCR.getVehicleLicense(image);
  }
  async getDrivingLicense(): Promise<LicenceWords | undefined> {
    const image = await this.takePicture();
    return image && this.kivOCR.getDrivingLicense(image);
  }

  /** Small enough for a bad network, large enough to be read. */
  private async takePicture(): Promise<Blob | undefined> {
    const picture = await this.pictures.getPicture();
    if (!picture) return undefined;
    try {
      return (await this.loading.reading(() => this.pictures.compress(picture), '正在识别'))?.result;
    } catch {
      await this.alert.error('无法读取图片，请换一张重试。');
      return undefined;
    }
  }
}
