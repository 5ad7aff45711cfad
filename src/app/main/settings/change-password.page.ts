/*
 * Asks for the current password and twice for the new one, then sends the change to the server.
 * `fields` ties each of the three signals to its title and messages, so the template, the test for
 * changes and the validation run over one list. Saving validates, sends, confirms and closes, in
 * this order.
 */
import { Component, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ChangePasswordInput } from '@api/identity/profile-records';
import { ProfileServiceProxy } from '@api/identity/profile-service';
import { pageControls } from '@kiv/controls/page';
import { KivTextFieldComponent } from '@kiv/controls/text-field.component';
import { KivFieldRowComponent } from '@kiv/form/field-row.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/**
 * The hidden submit button lets the Enter key submit the form, since the visible button stands in
 * the footer outside it. The submit handler prevents the browser's own submission, which would
 * reload the page.
 */
@Component({
  selector: 'app-change-password',
  imports: [pageControls, KivModalHeaderComponent, KivFieldRowComponent, KivTextFieldComponent],
  template: `
    <kiv-modal-header heading="修改密码" />
    <ion-content [scrollY]="false">
      <form class="kiv-input-list" (submit)="$event.preventDefault(); save()">
        @for (field of fields; track field.title) {
          <label [kivFieldRow]="field">
            <kiv-text-field
              class="kiv-clearabled-input"
              type="password"
              [label]="field.title"
              [placeholder]="field.hint"
              [autocomplete]="$first ? 'current-password' : 'new-password'"
              [(value)]="field.value"
            />
          </label>
        }
        <button type="submit" hidden></button>
      </form>
    </ion-content>
    <ion-footer>
      <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
    </ion-footer>
  `,
})
export class ChangePasswordPage extends KivModalPageBase {
  private readonly profileServiceProxy = inject(ProfileServiceProxy);
  readonly currentPassword = signal('');
  readonly newPassword = signal('');
  readonly newPasswordConfirm = signal('');
  /**
   * The order counts: the template marks the first field as the current password for
   * autocompletion and the others as new ones, and validation reports the first field that is
   * empty.
   */
  readonly fields = [
    { title: '当前密码', hint: '当前使用密码', missing: '请输入当前密码', value: this.currentPassword },
    { title: '新密码', hint: '请输入新密码', missing: '请输入新密码', value: this.newPassword },
    { title: '新密码（核对）', hint: '请确认新密码', missing: '请再次输入新密码', value: this.newPasswordConfirm },
  ];

  protected override hasChanges(): boolean {
    // One typed character is a change; text that has been deleted again is not.
    return this.fields.some(({ value }) => value());
  }

  /** Only the server judges the new password itself. */
  async isValid(): Promise<boolean> {
    const difference = this.newPassword() === this.newPasswordConfirm() ? undefined : '两次输入的密码不同';
    // An empty field is reported before a mismatch. With 'a', 'b' and nothing in the third field,
    // the user is asked to repeat the new password, not told that the two differ. Two empty new
    // passwords are equal and pass the comparison, so this search has to catch them.
    const problem = this.fields.find(({ value }) => !value())?.missing ?? difference;
    if (problem) await this.alert.warn(problem);
    return !problem;
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    if (!(await this.isValid())) return;
    // The repeated password is not sent; it serves the comparison alone.
    const input = new ChangePasswordInput({ currentPassword: this.currentPassword(), newPassword: this.newPassword() });
    // firstValueFrom rejects when the request fails. A rejection that gets past this line skips
    // the toast and the closing, so the page stays open for another try.
    await this.loading.during('正在保存', () => firstValueFrom(this.profileServiceProxy.changePassword(input)));
    void this.toast.success('保存成功');
    await this.close();
  }
}
