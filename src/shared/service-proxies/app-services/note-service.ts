import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, remove, service } from '@api/core/service';
import { CreateOrUpdateNoteDto, EditNoteDto, GetNotesInput, PagedResultDtoOfNoteListDto } from './note-records';

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class NoteServiceProxy extends service('Note', {
  getNotes: post((input: GetNotesInput) => body(input), PagedResultDtoOfNoteListDto),
  getNoteForEdit: get((id?: Id) => ({ Id: id }), EditNoteDto),
  createOrUpdateNote: post((input: CreateOrUpdateNoteDto) => body(input), plainResult<unknown>()),
  deleteNote: remove((id?: Id) => ({ id })),
}) {}
