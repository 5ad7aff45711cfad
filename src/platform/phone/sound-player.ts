import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class SoundPlayer {
  private readonly audio = new Audio();

  /** Resolves at the clip's end, also at an early one. Rejects when it can't be played. */
  async play(clip: Blob): Promise<void> {
    const address = URL.createObjectURL(clip);
    try {
      await new Promise((resolve, reject) => {
        this.audio.onended = this.audio.onpause = resolve;
        this.audio.onerror = () => reject(this.audio.error);
        this.audio.src = address;
        this.audio.play().catch(reject);
      });
    } finally {
      URL.revokeObjectURL(address);
    }
  }

  stop(): void {
    this.audio.pause();
  }
}
