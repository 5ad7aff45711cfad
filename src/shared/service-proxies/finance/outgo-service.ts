/*
 * Declares the outgo calls to the server: querying, exporting, reading one for editing, saving and
 * deleting. The total, the page and the export share GetOutgoesInput, so the same filter can drive
 * all three.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { EditOutgoDto, type CreateOrUpdateOutgoDto } from './outgo-edit';
import type { GetOutgoesInput } from './outgo-query';
import { OutgoListDto, PagedResultDtoOfOutgoListDto } from './outgo-records';

/**
 * Saving returns an OutgoListDto, not the edit shape, so the reply has the type of a list row. Its
 * input is a Partial, which lets a caller omit fields without a compile error.
 */
@Injectable({ providedIn: 'root' })
export class OutgoServiceProxy extends service('Outgo', {
  getOutgoesTotal: post((input: GetOutgoesInput) => body(input), OutgoListDto),
  getOutgoes: post((input: GetOutgoesInput) => body(input), PagedResultDtoOfOutgoListDto),
  getOutgoesToExcel: post((input: GetOutgoesInput) => body(input), FileDto),
  getOutgoForEdit: get((id?: Id) => ({ Id: id }), EditOutgoDto),
  createOrUpdateOutgo: post((input: Partial<CreateOrUpdateOutgoDto>) => body(input), OutgoListDto),
  deleteOutgo: remove((id?: Id) => ({ id })),
  deleteOutgoes: remove((idList?: Id[]) => ({ idList })),
}) {}
