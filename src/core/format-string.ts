import { AppConstants } from './constants';

export enum FormatStringTokenType {
  ConstantText = 0,
  DynamicValue = 1,
}
export interface FormatStringToken {
  Text: string;
  Type: FormatStringTokenType;
}
export interface ExtractionResult {
  IsMatch: boolean;
  Matches: { name: string; value: string }[];
}

export class FormatStringTokenizer {
  static Tokenize(format: string): FormatStringToken[] {
    const tokens: FormatStringToken[] = [];
    let pending = '';
    let inside = false;
    const fail = (index: number, reason: string): never => {
      throw new Error(`Incorrect syntax at char ${index}! ${reason}`);
    };
    const emit = (Type: FormatStringTokenType): void => {
      // Empty text gives no token, so two constants never stand side by side: a placeholder is
      // always between them.
      if (pending) tokens.push({ Text: pending, Type });
      pending = '';
    };

    [...format].forEach((char, index) => {
      if (char === '{') {
        if (inside) fail(index, 'format string can not contain nested dynamic value expression!');
        inside = true;
        emit(FormatStringTokenType.ConstantText);
      } else if (char === '}') {
        if (!inside) fail(index, 'These is no opening brackets for the closing bracket }.');
        if (!pending) fail(index, 'Brackets does not containt any chars.');
        inside = false;
        emit(FormatStringTokenType.DynamicValue);
      } else {
        pending += char;
      }
    });
    if (inside) throw new Error('There is no closing } char for an opened { char.');
    emit(FormatStringTokenType.ConstantText);
    return tokens;
  }
}

/** Finds the values of a format's placeholders in a text, each as short as the text behind it allows. */
export class FormatStringExtractor {
  static Extract(text: string, format: string): ExtractionResult {
    const Matches: ExtractionResult['Matches'] = [];
    // Equal strings count as a match without values, even if the format has placeholders.
    if (text === format) return { IsMatch: true, Matches };

    const tokens = FormatStringTokenizer.Tokenize(format);
    let rest = text;
    for (const [index, token] of tokens.entries()) {
      if (token.Type === FormatStringTokenType.DynamicValue) continue;
      const at = rest.indexOf(token.Text);
      // The first constant must open the text; later ones may be found further on, and the gap is
      // the value.
      if (at < 0 || (index === 0 && at > 0)) return { IsMatch: false, Matches: [] };
      // For `x.y` against `{A}.{B}` the dot is found at 1: `A` gets `x`, and `y` is left for `B`.
      if (index > 0) Matches.push({ name: tokens[index - 1].Text, value: rest.slice(0, at) });
      rest = rest.slice(at + token.Text.length);
    }
    const last = tokens[tokens.length - 1];
    if (last.Type === FormatStringTokenType.DynamicValue) Matches.push({ name: last.Text, value: rest });
    return { IsMatch: true, Matches };
  }

  /**
   * An empty array means either no match or a match without values; `Extract` tells them apart.
   */
  static IsMatch(text: string, format: string): string[] {
    return this.Extract(text, format).Matches.map((match) => match.value);
  }
}

export class TenancyNameResolver {
  /** The tenancy name in the current address, where the format has a place for it. */
  static getCurrentTenancyNameOrNull(format: string): string | null {
    if (!format.includes(AppConstants.tenancyNamePlaceHolderInUrl)) return null;
    // No match gives an empty array, whose missing first entry becomes null.
    return FormatStringExtractor.IsMatch(location.href, format)[0] ?? null;
  }
}
