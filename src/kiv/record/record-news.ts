import { Injectable } from '@angular/core';
import { firstValueFrom, Subject, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { HeldRefusal } from '@core/held-refusal';

/** A stored record, by its kind and its id. A kind is called as its rights begin: "Pages.Tenant.Bills". */
export interface RecordRef {
  kind: string;
  /** Absent for a new record. */
  id?: Id;
}

export interface RecordNews extends RecordRef {
  /** The whole record as its lists show it: the server's answer to the change. Without it, it has to be read again. */
  listed?: { id?: Id };
}

export const isSameRecord = (one: RecordRef, other: RecordRef): boolean =>
  one.kind === other.kind && String(one.id) === String(other.id);

const keyOf = ({ kind, id }: RecordRef): string => `${kind} ${id}`;

/** Tells every open screen what has become of a record, whichever of them has changed it. */
@Injectable({ providedIn: 'root' })
export class KivRecordNews {
  readonly all = new Subject<RecordNews>();
  private readonly turns = new Map<string, Promise<unknown>>();

  tell({ listed, ...about }: RecordNews): void {
    this.all.next(listed?.id ? { ...about, listed } : about); // an empty answer is no record
  }

  /** What has failed may have been done all the same, or somebody else has changed or deleted the record. */
  tellFailed(about: RecordRef): void {
    new HeldRefusal().during(() => this.tell(about));
  }

  /** Changes a record in its turn. Gives the answer, which is the record as its lists show it. */
  change<T extends { id?: Id }>(about: RecordRef, answer: Observable<T | null>): Promise<T | null> {
    return this.inTurn(about, async () => {
      try {
        const listed = await firstValueFrom(answer);
        this.tell({ ...about, listed: listed ?? undefined });
        return listed;
      } catch (error) {
        this.tellFailed(about);
        throw error;
      }
    });
  }

  /** Ends once nothing changes the record any more. What can still be given up waits here before it takes its turn. */
  async unchanging(about: RecordRef): Promise<void> {
    const key = keyOf(about);
    while (this.turns.has(key)) await this.turns.get(key);
  }

  /** What changes a record waits for the answer to what has changed it before. */
  inTurn<T>(about: RecordRef, change: () => Promise<T>): Promise<T> {
    const key = keyOf(about);
    const result = (this.turns.get(key) ?? Promise.resolve()).then(change);
    const turn = result
      .catch(() => undefined)
      .then(() => {
        if (this.turns.get(key) === turn) this.turns.delete(key);
      });
    this.turns.set(key, turn);
    return result;
  }
}
