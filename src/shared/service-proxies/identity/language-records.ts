/*
 * Declares the records for listing and editing languages and for translating their texts. An edit
 * starts from GetLanguageForEditOutput, and its language part goes back inside
 * CreateOrUpdateLanguageInput.
 */
import { ComboboxItemDto } from '@api/common/results';
import { dateTime, flag, id, listOf, nested, owned, paged, record, text } from '@api/core/record';

export class ApplicationLanguageListDto extends record({
  tenantId: id,
  name: text,
  displayName: text,
  icon: text,
  isDisabled: flag,
  isDeleted: flag,
  deleterUserId: id,
  deletionTime: dateTime,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}

export class GetLanguagesOutput extends record({
  defaultLanguageName: text,
  items: listOf(() => ApplicationLanguageListDto),
}) {}

/**
 * Carries isEnabled where the list record has isDisabled, so copying between them needs a
 * negation: isDisabled true becomes isEnabled false.
 */
export class ApplicationLanguageEditDto extends record({ id, name: text, icon: text, isEnabled: flag }) {}

/** A language with the names and flags to choose from. */
export class GetLanguageForEditOutput extends record({
  language: nested(() => ApplicationLanguageEditDto),
  languageNames: listOf(() => ComboboxItemDto),
  flags: listOf(() => ComboboxItemDto),
}) {}

/**
 * The language is declared with owned here, but with nested in the output that fills the form.
 */
export class CreateOrUpdateLanguageInput extends record({ language: owned(() => ApplicationLanguageEditDto) }) {}
export class SetDefaultLanguageInput extends record({ name: text }) {}

/** One key with its text in the base and in the target language. */
export class LanguageTextListDto extends record({ key: text, baseValue: text, targetValue: text }) {}
export class PagedResultDtoOfLanguageTextListDto extends paged(() => LanguageTextListDto) {}
/**
 * The key comes with a language and a source, as the key alone doesn't say which text to replace.
 */
export class UpdateLanguageTextInput extends record({ languageName: text, sourceName: text, key: text, value: text }) {}
