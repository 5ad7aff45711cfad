/*
 * Sends a picture to one of three recognition operations and takes the words out of the answer.
 * The public methods only gather the form fields; read() puts the request through KivRecognition
 * and decides for all of them whether the answer is a success.
 */
import { HttpClient, HttpContext } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { AppConstants } from '@core/constants';
import { PLAIN_ANSWER } from '@core/plain-answer';
import { KivRecognition } from '../recognition';

/** The recognised texts by the labels that are printed on the licence. */
export type LicenceWords = Record<string, { words?: string } | undefined>;

interface Answer<T> {
  success?: boolean;
  result?: { error_code?: number; error_msg?: string; words_result?: T } | null;
}

/** Reads pictures at the server. Resolves with nothing when the user has been told why, or has given up waiting. */
@Injectable({ providedIn: 'root' })
export class KivOCR {
  private readonly http = inject(HttpClient);
  private readonly recognition = inject(KivRecognition);

  getVehicleLicense(image: Blob, detectDirection = true, accuracy = 'normal'): Promise<LicenceWords | undefined> {
    return this.read('行驶证识别', 'GetVehicleLicense', { image, detect_direction: detectDirection, accuracy });
  }
  async getPlateNumber(image: Blob, multiDetect = false): Promise<string | undefined> {
    const fields = { image, multi_detect: multiDetect };
    return (await this.read<{ number?: string }>('车牌号码识别', 'GetPlateNumber', fields))?.number;
  }
  getDrivingLicense(image: Blob, detectDirection = true, validPeriod = false): Promise<LicenceWords | undefined> {
    const fields = { image, detect_direction: detectDirection, unified_valid_period: validPeriod };
    return this.read('驾驶证识别', 'GetDrivingLicense', fields);
  }

  /**
   * The part called what only names the task in the message to the user, while operation ends the
   * address.
   */
  private async read<T>(what: string, operation: string, fields: Record<string, Blob | string | boolean>) {
    const address = `${AppConstants.remoteServiceBaseUrl}/OCR/${operation}`;
    const context = new HttpContext().set(PLAIN_ANSWER, true);
    const asked = await this.recognition.ask<Answer<T>>(this.http, address, fields, context);
    // Nothing is told at this point; only an answer that did arrive is judged below.
    if (!asked) return undefined;
    // Both the answer and its inner result may be missing or null; the empty objects let such
    // cases run into the failure below.
    const { success, result } = asked.result ?? {};
    const { error_code: code, error_msg: message, words_result: words } = result ?? {};
    // A code of 0 or none at all is fine, but there must be at least one word: { error_code: 17 }
    // and an empty words_result both end in tellFailure.
    if (success && !code && words && Object.keys(words).length) return words;
    await this.recognition.tellFailure(what, code, message);
    return undefined;
  }
}
