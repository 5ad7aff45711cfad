import { KivTapDirective } from '@kiv/card/tap.directive';
import { KivListFrameComponent } from './list-frame.component';
import { KivListRowComponent } from './list-row.component';
import { KivRowDirective } from './row.directive';

/** What a list of plain rows is made of, with the buttons in them. */
export const plainList = [KivListFrameComponent, KivListRowComponent, KivRowDirective, KivTapDirective] as const;
// The compiler looks for them where the list above stands.
export { KivListFrameComponent, KivListRowComponent, KivRowDirective, KivTapDirective };
