import { common } from './common';
import { stations } from './stations';

/** The Chinese texts that the server has for the keys on the screens. */
export const texts: Record<string, string> = { ...common, ...stations };
