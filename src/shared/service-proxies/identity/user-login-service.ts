import { Injectable } from '@angular/core';
import { get, none, service } from '@api/core/service';
import { ListResultDtoOfUserLoginAttemptDto } from './user-login-records';

@Injectable({ providedIn: 'root' })
export class UserLoginServiceProxy extends service('UserLogin', {
  getRecentUserLoginAttempts: get(none, ListResultDtoOfUserLoginAttemptDto),
}) {}
