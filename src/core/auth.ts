/*
 * Makes `signOut` injectable; by default the page loads anew, and failures reach the caller.
 */
import { Injectable } from '@angular/core';
import { signOut } from './sign-out';

@Injectable({ providedIn: 'root' })
export class AppAuthService {
  logout(reload = true, returnUrl?: string, left?: AbortSignal): Promise<void> {
    return signOut(reload, returnUrl, left);
  }
}
