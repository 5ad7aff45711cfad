import { inject, Injectable } from '@angular/core';
import { KivLogService } from '@kiv/messages/log';
import { SoundPlayer } from '@platform/phone/sound-player';
import { KivAudioRecorder } from './audio-recorder';
import { AsrScene, KivSpeechService, MessageTypeEnum } from './speech.service';

/** What is given to be played: a recorded file, MP3 in Base64, or a text to be spoken by the server or the speech host. */
export enum PlayType {
  FileName,
  Base64,
  Tts,
  Tts2,
}
export enum RecordType {
  FileName,
  Blob,
  Asr,
}

const RECORD_FILE = 'kiv.audio.record.wav';

/** Plays clips one after another, and records speech. */
@Injectable({ providedIn: 'root' })
export class KivAudioService {
  private readonly player = inject(SoundPlayer);
  private readonly recorder = inject(KivAudioRecorder);
  private readonly kivSpeechService = inject(KivSpeechService);
  private readonly log = inject(KivLogService);
  private readonly files = new Map<string, Blob>();
  private playing: Promise<unknown> = Promise.resolve();

  readonly playType = PlayType;
  readonly recordType = RecordType;

  /** Clips are heard in the order in which they were asked for. One that can't be had is left out. */
  startPlay(data: string, type = PlayType.FileName, source = MessageTypeEnum.None): void {
    const clip = this.clipOf(data, type, source).catch((error) => this.log.error(error));
    this.playing = Promise.all([clip, this.playing])
      .then(([sound]) => sound && this.player.play(sound))
      .catch((error) => this.log.error(error));
  }

  /** Ends the current clip; the next one follows. */
  stopPlay(): void {
    this.player.stop();
  }

  startRecord(): Promise<true | undefined> {
    return this.recorder.start();
  }

  async stopRecord(type = RecordType.FileName, scene = AsrScene.None) {
    const speech = this.recorder.stop();
    if (!speech || type === RecordType.Blob) return speech;
    if (type === RecordType.Asr) return this.kivSpeechService.asr(speech, scene);
    this.files.set(RECORD_FILE, speech);
    return RECORD_FILE;
  }

  private async clipOf(data: string, type: PlayType, source: MessageTypeEnum): Promise<Blob | undefined> {
    switch (type) {
      case PlayType.FileName:
        return this.files.get(data);
      case PlayType.Base64:
        return mp3(data);
      case PlayType.Tts: {
        const answer = await this.kivSpeechService.tts(data);
        return answer?.success && answer.data ? mp3(answer.data) : undefined;
      }
      case PlayType.Tts2:
        return this.kivSpeechService.tts2(data, source);
    }
  }
}

function mp3(base64: string): Blob {
  return new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], { type: 'audio/mp3' });
}
