import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { TtsSettingsDto, type TtsResponse } from '@api/app-services/speech-records';
import { SpeechServiceProxy, SpeechTokenServiceProxy } from '@api/app-services/speech-service';
import { blobToText } from '@api/core/service';
import { AppConstants } from '@core/constants';
import { getCookie, setCookie } from '@platform/framework/cookies';
import { KeyValueStore } from '@platform/phone/store';
import { KivRecognition } from '../recognition';
import { KivSpeech } from './speech';

/** Where a text to be spoken comes from. */
export enum MessageTypeEnum {
  None,
  PushNotification,
  CarCurrentPostion,
  ParkingSpaceCurrentCar,
  PlateNumberOCRResult,
  VehicleLicenseOCRResult,
  GaragePlanPhotoOverview,
  ScanCodeChargeResult,
}
export enum AsrScene {
  None,
  CarList,
}

const SETTINGS = 'ttsSettings';
const TOKEN = 'speech_token';
const MINUTE = 60_000;

/** Texts to speech and back, as far as the user wants it. */
@Injectable({ providedIn: 'root' })
export class KivSpeechService {
  private readonly kivSpeech = inject(KivSpeech);
  private readonly speechServiceProxy = inject(SpeechServiceProxy);
  private readonly speechTokenServiceProxy = inject(SpeechTokenServiceProxy);
  private readonly storage = inject(KeyValueStore);
  private readonly recognition = inject(KivRecognition);

  asr(speech: Blob, scene = AsrScene.None) {
    return this.kivSpeech.asr(speech, 'pcm', 1536, scene);
  }

  /** Spoken by way of the server. */
  async tts(text: string): Promise<TtsResponse | undefined> {
    const { playSpeech, spd, pit, vol, per } = await this.getTtsSettings();
    return playSpeech ? firstValueFrom(this.speechServiceProxy.tts(text, spd, pit, vol, per)) : undefined;
  }

  /** Spoken by the speech host itself; nothing when the user doesn't want to hear such texts. */
  async tts2(text: string, source: MessageTypeEnum): Promise<Blob | undefined> {
    if (!AppConstants.speech?.ttsUrl) return undefined;
    const settings = await this.getTtsSettings();
    if (!this.playSpeechCheck(settings, source)) return undefined;
    const answer = await this.kivSpeech.tts(await this.getToken(), text, settings);
    if (answer.type === 'audio/mp3') return answer;
    if (answer.type.startsWith('application/json')) {
      const { err_no: code, err_msg: message } = JSON.parse(await firstValueFrom(blobToText(answer)));
      // Nobody waits for the user's answer: the notification itself is there.
      if (code) void this.recognition.tellFailure('语音合成', code, message);
    }
    return undefined;
  }

  playSpeechCheck({ playSpeech, pushNotification }: TtsSettingsDto, source: MessageTypeEnum): boolean {
    const isWanted = source === MessageTypeEnum.PushNotification ? pushNotification : source === MessageTypeEnum.None;
    return !!playSpeech && !!isWanted;
  }

  /** The phone's copy; the server is asked only where there is none. */
  async getTtsSettings(): Promise<TtsSettingsDto> {
    const stored = this.storage.get<string>(SETTINGS);
    if (stored) return TtsSettingsDto.fromJS(JSON.parse(stored));
    const settings = await this.readTtsSettings();
    this.keepTtsSettings(settings);
    return settings;
  }
  /** As the server has them. Rejects when it sends none: empty ones, once kept, would silence every notification. */
  async readTtsSettings(): Promise<TtsSettingsDto> {
    const settings = await firstValueFrom(this.speechServiceProxy.getTtsSettings());
    if (settings?.playSpeech === undefined) throw new Error('The server sent no speech settings.');
    return settings;
  }
  keepTtsSettings(settings: TtsSettingsDto): void {
    this.storage.set(SETTINGS, JSON.stringify(settings));
  }

  async getToken(): Promise<string> {
    const known = getCookie(TOKEN);
    if (known) return known;
    const { token, expiresIn } = await firstValueFrom(this.speechTokenServiceProxy.getSpeechToken());
    setCookie(TOKEN, token ?? '', (expiresIn ?? 0) * 1000 - MINUTE);
    return token ?? '';
  }
}
