import { flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import { actorNames, auditFilters, auditTrail, deleterFilters, pagingFields } from '@api/common/field-groups';
import type { NoteTypeEnum } from './enums';

const noteContent = {
  starNumber: number,
  workContent: text,
  workContentHtml: text,
  workKeyWord: text,
  workOverTime: json,
  studyContent: text,
  studyContentHtml: text,
  studyKeyWord: text,
  studyOverTime: json,
  problemAndSolution: text,
  problemAndSolutionHtml: text,
  referenceMaterial: text,
  referenceMaterialHtml: text,
  problemKeyWord: text,
  summary: text,
  summaryHtml: text,
  exerciseContent: text,
  exerciseContentHtml: text,
  exerciseKeyWord: text,
  exerciseDuration: json,
};

export class GetNotesInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  noteType: memberOf<typeof NoteTypeEnum>(),
  starNumber: number,
  filter: text,
  ...pagingFields,
}) {}

export class NoteListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  title: text,
  noteType: memberOf<typeof NoteTypeEnum>(),
  noteTypeName: text,
  ...noteContent,
  ...auditTrail,
}) {}
export class PagedResultDtoOfNoteListDto extends paged(() => NoteListDto) {}

export class EditNoteDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  title: text,
  noteType: memberOf<typeof NoteTypeEnum>(),
  ...noteContent,
  ...auditTrail,
}) {}

export class CreateOrUpdateNoteDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  title: text,
  noteType: memberOf<typeof NoteTypeEnum>(),
  ...noteContent,
  id,
}) {}
