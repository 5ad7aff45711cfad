import { Injectable } from '@angular/core';
import { get, recordList, service } from '@api/core/service';
import { EnumItem } from '@api/common/results';

/** The server's own enumerations, with the names of their members in the user's language. */
@Injectable({ providedIn: 'root' })
export class EnumServiceProxy extends service('Enum', {
  getEnumItemList: get(
    (enumTypeName?: string, needNoneEnum?: boolean) => ({ enumTypeName, needNoneEnum }),
    recordList(EnumItem),
  ),
  getEnumItemListIncludingReserved: get(
    (enumTypeName?: string, needNoneEnum?: boolean) => ({ enumTypeName, needNoneEnum }),
    recordList(EnumItem),
  ),
}) {}
