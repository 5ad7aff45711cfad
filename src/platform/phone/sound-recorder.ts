import { Injectable } from '@angular/core';

/** What speech recognition reads. */
const SAMPLE_RATE = 16_000;

export interface Recording {
  /** How loud it was since the last question, from 0 to 1. */
  level(): number;
  /** Gives the microphone back. */
  stop(): Blob;
}

@Injectable({ providedIn: 'root' })
export class SoundRecorder {
  /** Rejects without a microphone or the right to use it. */
  async start(): Promise<Recording> {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    const context = new AudioContext({ sampleRate: SAMPLE_RATE });
    // The successor of this node needs a file of its own and is missing in older web views.
    const tap = context.createScriptProcessor(4096, 1, 1);
    const parts: Float32Array[] = [];
    let loudest = 0;
    tap.onaudioprocess = ({ inputBuffer }) => {
      const part = inputBuffer.getChannelData(0).slice();
      parts.push(part);
      loudest = part.reduce((level, sample) => Math.max(level, Math.abs(sample)), loudest);
    };
    context.createMediaStreamSource(stream).connect(tap);
    tap.connect(context.destination);

    return {
      level: () => {
        const level = loudest;
        loudest = 0;
        return level;
      },
      stop: () => {
        stream.getTracks().forEach((track) => track.stop());
        void context.close();
        return toWav(parts);
      },
    };
  }
}

/** One channel of 16 bits. */
function toWav(parts: Float32Array[]): Blob {
  const samples = Int16Array.from(
    parts.flatMap((part) => [...part]),
    (sample) => Math.max(-1, Math.min(1, sample)) * 0x7fff,
  );
  const size = samples.byteLength;
  const rates = Uint32Array.of(SAMPLE_RATE, SAMPLE_RATE * 2);
  const format = [Uint32Array.of(16), Uint16Array.of(1, 1), rates, Uint16Array.of(2, 16)];
  const header = ['RIFF', Uint32Array.of(36 + size), 'WAVEfmt ', ...format, 'data', Uint32Array.of(size)];
  return new Blob([...header, samples], { type: 'audio/wav' });
}
