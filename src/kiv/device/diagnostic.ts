/*
 * Turns questions about the phone's hardware and permissions into promises that resolve when a
 * facility may be used and reject when it may not. The checks for single facilities build small
 * steps, functions that run only when their turn comes, and hand them to the diagnose methods.
 * There the order is fixed: wait for the platform, look at the hardware if the facility needs
 * that, read the permission and request it if the user can still be asked. A refusal may lead to
 * the settings, but the running check rejects all the same.
 */
import { inject, Injectable } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { PhoneDiagnostics, type PermissionState } from '@platform/phone/diagnostics';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLogService } from '@kiv/messages/log';

/**
 * These names are pasted into the names of the phone's queries, so their spelling matters:
 * 'Camera' gives getCameraAuthorizationStatus and requestCameraAuthorization.
 */
type Facility = 'Camera' | 'CameraRoll' | 'ExternalStorage' | 'Location' | 'Contacts' | 'Microphone';
type Step<T = unknown> = () => T | Promise<T>;
type StateStep = Step<PermissionState | undefined>;
/**
 * The order is that of the parameters of diagnoseAuthorization, into which the tuple is spread.
 * Without the last step a refusal rejects with no question to the user.
 */
type PermissionSteps = [status: StateStep, request: StateStep, denied?: Step];
export type Permission = 'granted' | 'not requested' | 'denied';

/** Android may be asked again after one refusal; every state that is missing here counts as denied. */
const PERMISSIONS: Record<'ios' | 'android', Partial<Record<PermissionState, Permission>>> = {
  ios: { NOT_REQUESTED: 'not requested', GRANTED: 'granted', GRANTED_WHEN_IN_USE: 'granted' },
  android: { NOT_REQUESTED: 'not requested', GRANTED: 'granted', DENIED_ONCE: 'not requested' },
};
const SHELL = 'Capacitor';

/**
 * Checks what the phone has and what the app may use. A check asks for what is missing and points to the settings; it
 * rejects when the facility can't be used. What can't be checked here passes: the phone asks when it is used.
 */
@Injectable({ providedIn: 'root' })
export class KivDiagnosticService {
  private readonly platform = inject(Platform);
  private readonly phone = inject(PhoneDiagnostics);
  private readonly alert = inject(KivAlertService);
  private readonly log = inject(KivLogService);
  /**
   * Undefined where neither name matches; processPermissionStatus then answers 'denied' to every
   * state. It reads this.platform, so it must stay below that field.
   */
  private readonly system = (['ios', 'android'] as const).find((name) => this.platform.is(name));

  async ready(): Promise<void> {
    await this.platform.ready();
    // An unknown system is only logged; what stops a check here is an app that doesn't run as a
    // hybrid one.
    if (!this.system) this.log.error('暂不支持其他设备');
    if (!this.platform.is('hybrid')) throw new Error(SHELL + '平台不可用');
  }

  locationReady(noServiceQuestion = false, noSettingsQuestion = false): Promise<void> {
    const askForService = () => this.switchToSettings('定位服务', undefined, () => this.phone.openSettings('Location'));
    return this.diagnose(
      () => this.phone.is('LocationEnabled'),
      noServiceQuestion ? undefined : askForService,
      ...this.permission('Location', '位置', noSettingsQuestion, 'always'),
    );
  }
  cameraReady(noHardwareMessage = false, noSettingsQuestion = false): Promise<void> {
    // Only a query that fails counts as a camera that is present; a plain false still leads to the
    // message and the rejection.
    return this.diagnose(
      () => this.phone.is('CameraPresent').catch(() => true),
      noHardwareMessage ? undefined : () => alert('您的设备摄像头有问题/没有摄像头'),
      ...this.permission('Camera', this.system === 'ios' ? '相机' : '相机/存储', noSettingsQuestion),
    );
  }
  cameraRollReady(noSettingsQuestion = false): Promise<void> {
    // Every system but iOS takes the storage branch, an undefined one too.
    return this.system === 'ios'
      ? this.allowed('CameraRoll', '照片', noSettingsQuestion)
      : this.allowed('ExternalStorage', '存储', noSettingsQuestion);
  }
  contactsReady(noSettingsQuestion = false): Promise<void> {
    return this.allowed('Contacts', '通讯录', noSettingsQuestion);
  }
  microphoneReady(noSettingsQuestion = false): Promise<void> {
    return this.allowed('Microphone', '麦克风', noSettingsQuestion);
  }
  /**
   * No permission is requested here: the switch is treated like hardware, so a missing one rejects
   * with the hardware error after the question.
   */
  async notificationsReady(noSettingsQuestion = false): Promise<void> {
    const message = '请在设置中打开通知，打开后您就可以收到各类与您相关的即时通知啦';
    const ask = noSettingsQuestion ? undefined : () => this.switchToSettings('允许"通知"提示', message);
    await this.ready();
    await this.diagnoseHardware(() => this.phone.is('RemoteNotificationsEnabled'), ask);
  }
  /**
   * Reads the state only: it neither waits for ready() nor asks the user anything.
   */
  isContactsAvailable(): Promise<boolean> {
    return this.phone.is('ContactsAuthorized');
  }

  /** Offers the way to the settings and resolves when the user has answered. */
  async switchToSettings(
    name: string,
    message?: string,
    go: Step = () => this.phone.openSettings(),
    cancel?: Step,
  ): Promise<void> {
    // With a message the name is the header as it stands. Without one both texts are made from the
    // name: '相机' gives the header "允许'相机'提示" and the message "请在设置中打开相机".
    const question = await this.alert.presentAlert({
      header: message ? name : `允许'${name}'提示`,
      message: message ?? '请在设置中打开' + name,
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '去设置', role: 'confirm' },
      ],
    });
    // Leaving the question in another way than by the confirming button, such as a tap beside it,
    // counts as cancelling.
    if ((await question.onDidDismiss()).role !== 'confirm') await cancel?.();
    else await Promise.resolve(go()).catch((error) => this.log.error('打开设置报错', error));
  }

  async diagnose(check: Step<boolean>, missing: Step | undefined, ...permission: PermissionSteps): Promise<void> {
    await this.ready();
    await this.diagnoseHardware(check, missing);
    await this.diagnoseAuthorization(...permission);
  }
  /**
   * The check is not repeated after the missing step, so even a user who has just switched the
   * facility on gets a rejection, and the caller has to start again.
   */
  async diagnoseHardware(check: Step<boolean>, missing?: Step): Promise<void> {
    if (await check()) return;
    await missing?.();
    throw new Error(SHELL + '硬件不可用');
  }
  async diagnoseAuthorization(...[status, request, denied]: PermissionSteps): Promise<void> {
    // On Android DENIED_ONCE reads as 'not requested', so the request is made. If that brings
    // DENIED_ONCE again, the value is still not 'granted', and the refusal path follows without a
    // second request.
    let permission = this.processPermissionStatus(await status());
    if (permission === 'not requested') permission = this.processPermissionStatus(await request());
    if (permission === 'granted') return;
    await denied?.();
    throw new Error(SHELL + '权限未授权');
  }
  /**
   * A state the table doesn't list for this system ends as 'denied', for example
   * GRANTED_WHEN_IN_USE on Android.
   */
  processPermissionStatus(state?: PermissionState): Permission {
    return (this.system && state && PERMISSIONS[this.system][state]) ?? 'denied';
  }

  private async allowed(facility: Facility, name: string, noQuestion: boolean): Promise<void> {
    await this.ready();
    await this.diagnoseAuthorization(...this.permission(facility, name, noQuestion));
  }
  /**
   * The details go to the request only, as 'always' does for the location. A failing status query
   * counts as granted, while a failing request rejects the whole check.
   */
  private permission(facility: Facility, name: string, noQuestion: boolean, ...details: unknown[]): PermissionSteps {
    return [
      () => this.phone.permission(`get${facility}AuthorizationStatus`).catch(() => 'GRANTED'),
      () => this.phone.permission(`request${facility}Authorization`, ...details),
      noQuestion ? undefined : () => this.switchToSettings(name),
    ];
  }
}
