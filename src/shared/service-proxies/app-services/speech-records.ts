import { flag, json, number, record, text } from '@api/core/record';

/** Speed and pitch go from 0 to 9, the volume to 15; `per` is the voice. */
export class TtsSettingsDto extends record({
  spd: number,
  pit: number,
  vol: number,
  per: number,
  playSpeech: flag,
  pushNotification: flag,
}) {}

/** `data` is MP3 in Base64. */
export class TtsResponse extends record({
  errorCode: json,
  errorMsg: text,
  sn: json,
  idx: json,
  data: text,
  success: flag,
}) {}

/** `expiresIn` counts seconds. */
export class GetSpeechTokenResult extends record({ token: text, expiresIn: number }) {}

export class GetOCRTokenResult extends record({ token: text, expiresIn: number }) {}
