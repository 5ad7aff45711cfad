import { bills } from './bills';
import { common } from './common';
import { enumerations } from './enumerations';
import { finance } from './finance';
import { settlement } from './settlement';
import { stations } from './stations';
import { trade } from './trade';
import { transport } from './transport';

/** The Chinese texts that the server has for the keys on the screens. */
export const texts: Record<string, string> = {
  ...common,
  ...enumerations,
  ...bills,
  ...trade,
  ...transport,
  ...stations,
  ...finance,
  ...settlement,
};
