/*
 * Fetches the permissions with their levels as one list, through a single call that takes no
 * arguments.
 */
import { Injectable } from '@angular/core';
import { get, none, service } from '@api/core/service';
import { ListResultDtoOfFlatPermissionWithLevelDto } from './permission-records';

@Injectable({ providedIn: 'root' })
export class PermissionServiceProxy extends service('Permission', {
  getAllPermissions: get(none, ListResultDtoOfFlatPermissionWithLevelDto),
}) {}
