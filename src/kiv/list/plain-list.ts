import { KivListFrameComponent } from './list-frame.component';
import { KivListRowComponent } from './list-row.component';
import { KivRowDirective } from './row.directive';

/** What a list of plain rows is made of. */
export const plainList = [KivListFrameComponent, KivListRowComponent, KivRowDirective] as const;
// The compiler looks for them where the list above stands.
export { KivListFrameComponent, KivListRowComponent, KivRowDirective };
