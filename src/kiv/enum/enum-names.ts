import { enumerations } from '@api/enumerations';
import { KivEnum } from './enum';

// Imported by screens that name enumerations by text: together they are too large for the first download.
KivEnum.registry = enumerations;
