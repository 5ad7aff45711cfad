/*
 * Records from the microphone and shows an overlay with the level meanwhile. `start` waits for the
 * microphone and keeps the running recording in `current`; `stop` takes it out at once, removes
 * the overlay and hands back the speech. Both raise `starts`, by which a microphone that arrives
 * too late is recognised.
 */
import { ApplicationRef, createComponent, EnvironmentInjector, inject, Injectable } from '@angular/core';
import { KivLogService } from '@kiv/messages/log';
import { SoundRecorder, type Recording } from '@platform/phone/sound-recorder';
import { KivLevelOverlayComponent } from './level-overlay.component';

const MIN_TIME = 800;
const MAX_TIME = 30_000;
const LEVEL_TIME = 350;

/** Records one speech at a time and shows how loud it is. */
@Injectable({ providedIn: 'root' })
export class KivAudioRecorder {
  private readonly recorder = inject(SoundRecorder);
  private readonly application = inject(ApplicationRef);
  private readonly injector = inject(EnvironmentInjector);
  private readonly log = inject(KivLogService);
  private current?: { recording: Recording; start: number; end: () => void };
  /** A start that waits for the microphone is given up by the next one, and by a stop. */
  private starts = 0;

  async start(): Promise<true | undefined> {
    if (this.current) return undefined;
    const number = ++this.starts;
    try {
      const recording = await this.recorder.start();
      // If start number 1 still waits while a stop raises the count to 2, the microphone that
      // arrives then is released at once.
      if (number !== this.starts) return void recording.stop();
      this.current = { recording, start: Date.now(), end: this.showLevel(recording) };
      return true;
    } catch (error) {
      return void this.log.error('录音失败', error);
    }
  }

  /** Nothing when nothing was recorded, or only the tap itself. */
  stop(): Blob | undefined {
    this.starts += 1;
    const current = this.current;
    this.current = undefined;
    current?.end();
    const speech = current?.recording.stop();
    return current && Date.now() - current.start > MIN_TIME ? speech : undefined;
  }

  private showLevel(recording: Recording): () => void {
    const overlay = createComponent(KivLevelOverlayComponent, { environmentInjector: this.injector });
    this.application.attachView(overlay.hostView);
    document.body.append(overlay.location.nativeElement);
    const timer = setInterval(() => overlay.setInput('level', recording.level()), LEVEL_TIME);
    // The speech of a recording that reaches the limit is dropped: nobody takes this result, and a
    // later `stop` finds nothing.
    const limit = setTimeout(() => this.stop(), MAX_TIME);
    return () => {
      clearInterval(timer);
      // Left running, this timer would cut off a later recording.
      clearTimeout(limit);
      overlay.destroy();
    };
  }
}
