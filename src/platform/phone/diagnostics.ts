import { Injectable } from '@angular/core';

export type PermissionState =
  'NOT_REQUESTED' | 'GRANTED' | 'GRANTED_WHEN_IN_USE' | 'DENIED_ONCE' | 'DENIED_ALWAYS' | 'RESTRICTED';
type Fact = 'CameraPresent' | 'LocationEnabled' | 'RemoteNotificationsEnabled' | 'ContactsAuthorized';

type Operation = (success: (answer: unknown) => void, failure: (error: unknown) => void, ...details: unknown[]) => void;
type DiagnosticPlugin = Record<string, Operation> & { permissionStatus: Record<PermissionState, string> };

/** Asks the native shell's diagnostic plugin what the phone has and what the app may use. */
@Injectable({ providedIn: 'root' })
export class PhoneDiagnostics {
  private get plugin(): DiagnosticPlugin | undefined {
    return (window as { cordova?: { plugins?: { diagnostic?: DiagnosticPlugin } } }).cordova?.plugins?.diagnostic;
  }

  is(fact: Fact): Promise<boolean> {
    return this.ask('is' + fact) as Promise<boolean>;
  }
  /** The state that an operation answers. Each system has texts of its own for it; the plugin's table tells them. */
  async permission(operation: string, ...details: unknown[]): Promise<PermissionState | undefined> {
    const answer = await this.ask(operation, ...details);
    // Android answers for the microphone with a table of permissions.
    const text = (answer as { RECORD_AUDIO?: string } | undefined)?.RECORD_AUDIO ?? answer;
    const states = Object.entries(this.plugin!.permissionStatus) as [PermissionState, string][];
    return states.find(([, value]) => value === text)?.[0];
  }

  /** The app's own page of the system settings, or the one for location where the system has it. */
  async openSettings(page: '' | 'Location' = ''): Promise<void> {
    await this.ask(this.plugin?.[`switchTo${page}Settings`] ? `switchTo${page}Settings` : 'switchToSettings');
  }

  private ask(operation: string, ...details: unknown[]): Promise<unknown> {
    return new Promise((resolve, reject) => {
      if (!this.plugin) throw new Error('No diagnostic plugin.');
      this.plugin[operation](resolve, reject, ...details);
    });
  }
}
