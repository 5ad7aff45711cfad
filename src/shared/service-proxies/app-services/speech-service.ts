import { Injectable } from '@angular/core';
import { body, get, none, post, service } from '@api/core/service';
import { GetOCRTokenResult, GetSpeechTokenResult, TtsResponse, TtsSettingsDto } from './speech-records';

@Injectable({ providedIn: 'root' })
export class SpeechServiceProxy extends service('Speech', {
  getTtsSettings: get(none, TtsSettingsDto),
  saveTtsSettings: post((input: TtsSettingsDto) => body(input)),
  tts: post(
    (text?: string, spd?: number, pit?: number, vol?: number, per?: number) => ({ text, spd, pit, vol, per }),
    TtsResponse,
  ),
}) {}

@Injectable({ providedIn: 'root' })
export class SpeechTokenServiceProxy extends service('SpeechToken', {
  getSpeechToken: get(none, GetSpeechTokenResult),
}) {}

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class OCRTokenServiceProxy extends service('OCRToken', {
  getOCRToken: get(none, GetOCRTokenResult),
}) {}
