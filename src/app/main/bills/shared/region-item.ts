import type { KivFormElement } from '@kiv/form/definition';
import { KivRegionFieldComponent } from '@kiv/region/region-field.component';

/** The form item for the region of a sender or receiver. */
export function regionItem(title: string, party: 'sender' | 'receiver'): KivFormElement {
  const fields = ['Code', 'Name'].flatMap((kind) =>
    ['Province', 'City', 'County', 'Street'].map((level) => party + level + kind),
  );
  return { title, field: fields[0], fields, fieldComponent: KivRegionFieldComponent };
}
