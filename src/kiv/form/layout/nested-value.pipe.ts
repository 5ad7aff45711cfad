import { Injectable, Pipe, type PipeTransform } from '@angular/core';
import { read } from '../values';

/** Reads and writes a value by its dotted path. */
@Pipe({ name: 'kivNestedValue' })
@Injectable({ providedIn: 'root' })
export class KivNestedValuePipe implements PipeTransform {
  transform(value: unknown, path?: string): unknown {
    return path ? read(value as object, path) : value;
  }

  /** The records along the path must exist. */
  setValue(value: unknown, path: string, target: object): void {
    const names = path.split('.');
    const last = names.pop()!;
    (this.transform(target, names.join('.')) as Record<string, unknown>)[last] = value;
  }
}
