/*
 * Declares two calls without arguments: one reads the current session, the other renews the token
 * for handing the user over.
 */
import { Injectable } from '@angular/core';
import { get, none, put, service } from '@api/core/service';
import { GetCurrentLoginInformationsOutput, UpdateUserSignInTokenOutput } from './session-records';

@Injectable({ providedIn: 'root' })
export class SessionServiceProxy extends service('Session', {
  getCurrentLoginInformations: get(none, GetCurrentLoginInformationsOutput),
  updateUserSignInToken: put(none, UpdateUserSignInTokenOutput),
}) {}
