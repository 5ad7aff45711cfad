/*
 * Declares the calls that manage languages, their texts and the Chinese NUV values. Edits of
 * languages and texts pass a record through body(), while the lookups, the deletion and the NUV
 * calls build plain parameter objects from their arguments.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, put, remove, required, service } from '@api/core/service';
import {
  CreateOrUpdateLanguageInput,
  GetLanguageForEditOutput,
  GetLanguagesOutput,
  PagedResultDtoOfLanguageTextListDto,
  SetDefaultLanguageInput,
  UpdateLanguageTextInput,
} from './language-records';

/**
 * In getLanguageTexts, sourceName and targetLanguageName are mandatory but stand among optional
 * arguments, so a caller fills the gaps with undefined, as in (10, 20, undefined, source,
 * undefined, target). Parameter names are PascalCase except in the NUV calls, which use key and
 * value as they stand. Three of those calls return an unknown result that the caller must narrow.
 */
@Injectable({ providedIn: 'root' })
export class LanguageServiceProxy extends service('Language', {
  getLanguages: get(none, GetLanguagesOutput),
  getLanguageForEdit: get((id?: Id) => ({ Id: id }), GetLanguageForEditOutput),
  createOrUpdateLanguage: post((input: CreateOrUpdateLanguageInput) => body(input)),
  deleteLanguage: remove((id?: Id) => ({ Id: id })),
  setDefaultLanguage: post((input: SetDefaultLanguageInput) => body(input)),
  getLanguageTexts: get(
    (
      maxResultCount: number | undefined,
      skipCount: number | undefined,
      sorting: string | undefined,
      sourceName: string,
      baseLanguageName: string | undefined,
      targetLanguageName: string,
      targetValueFilter?: string,
      filterText?: string,
    ) => ({
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
      Sorting: sorting,
      SourceName: required(sourceName),
      BaseLanguageName: baseLanguageName,
      TargetLanguageName: required(targetLanguageName),
      TargetValueFilter: targetValueFilter,
      FilterText: filterText,
    }),
    PagedResultDtoOfLanguageTextListDto,
  ),
  updateLanguageText: put((input: UpdateLanguageTextInput) => body(input)),
  // The new value travels in the address.
  updateChineseNuvValue: put((key?: string, value?: string) => ({ key, value })),
  setChineseNuvValueAsReserved: post((key?: string) => ({ key }), plainResult<unknown>()),
  resetChineseNuvValue: post((key?: string) => ({ key }), plainResult<unknown>()),
  getChineseNuvDefaultValue: get((key?: string) => ({ key }), plainResult<unknown>()),
}) {}
