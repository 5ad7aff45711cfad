import { HttpBackend, HttpClient } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import type { TtsSettingsDto } from '@api/app-services/speech-records';
import { AppConstants } from '@core/constants';
import { KivRecognition } from '../recognition';

/** The next notifications wait for this one to be spoken. */
const TTS_TIME = 10_000;

interface AsrAnswer {
  success?: boolean;
  result?: { err_no?: number; err_msg?: string };
}

/** The outside speech hosts. None of this client's headers goes there. */
@Injectable({ providedIn: 'root' })
export class KivSpeech {
  private readonly http = new HttpClient(inject(HttpBackend));
  private readonly recognition = inject(KivRecognition);

  /** What was said; nothing when the user has been told why it isn't known, or has given up waiting. */
  async asr(speech: Blob, format: string, model: number, scene: number): Promise<AsrAnswer['result']> {
    const fields = { speech, format, dev_pid: model, asrScene: scene };
    const address = `${AppConstants.speech?.asrIUrl ?? ''}/Speech/Asr`;
    const asked = await this.recognition.ask<AsrAnswer>(this.http, address, fields);
    if (!asked) return undefined;
    const { success, result } = asked.result ?? {};
    if (success && result?.err_no === 0) return result;
    await this.recognition.tellFailure('语音识别', result?.err_no, result?.err_msg);
    return undefined;
  }

  /** The spoken text, or the host's refusal as JSON. */
  async tts(token: string, text: string, { spd, pit, vol, per }: TtsSettingsDto): Promise<Blob> {
    const encoded = encodeURIComponent(encodeURIComponent(text));
    const voice = `&spd=${spd}&pit=${pit}&vol=${vol}&per=${per}`;
    const body = `tex=${encoded}&lan=zh&cuid=${token}&ctp=1&aue=3${voice}&tok=${token}`;
    const request = { method: 'POST', body, signal: AbortSignal.timeout(TTS_TIME) };
    const response = await fetch(`${AppConstants.speech?.ttsUrl}/text2audio`, request);
    if (response.status !== 200) throw new Error(response.statusText);
    return response.blob();
  }
}
