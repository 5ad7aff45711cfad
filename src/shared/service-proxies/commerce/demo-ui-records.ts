import { record, text } from '@api/core/record';

export class DateToStringOutput extends record({ dateString: text }) {}
export class StringOutput extends record({ output: text }) {}
