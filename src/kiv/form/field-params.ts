import type { KivFormGroup } from './form-group';

/** What a field component finds under this key about its item. Its templates may read all of it. */
export abstract class KivFieldParams {
  abstract readonly title: string;
  abstract readonly field: string;
  abstract readonly fields: string[];
  abstract readonly form: KivFormGroup;
  abstract readonly cmptParams: unknown;
  abstract readonly(): boolean;
  abstract required(): boolean;
}
