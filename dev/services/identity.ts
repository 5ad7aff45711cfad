/*
 * Handles signing in, the session, passwords and notification settings. Authenticate puts the user
 * name into the token, and userOf takes it out again on later requests, so no list of sessions is
 * kept. Changed passwords live in this module's memory and are gone after a restart.
 */
import { branches } from '../sample/branches';
import { page, Refusal, type Call, type Row, type Services } from './service';

const TENANT = { id: 3, tenancyName: 'demo', name: '顺达物流（示例）' };
/** The passwords that users have changed. */
const passwords = new Map<string, string>();
/**
 * Looked up by the full user name, so each "admin.anything" has a password of its own.
 */
const passwordOf = (user: string): string => passwords.get(user) ?? '123456';

/** The token names its user; "admin.anything" is the same user with sample records of its own. */
export function userOf(token: string | undefined): string | undefined {
  // Gives undefined for a missing token or another prefix, which callers take as not signed in.
  return token?.startsWith('token-') ? token.slice('token-'.length) : undefined;
}

export const accountServices: Services = {
  'Account/IsTenantAvailable': ({ body, origin }) => {
    // One fixed name answers with state 2, so that this case can be seen too; other unknown names
    // give 3.
    if (body.tenancyName === 'closed') return { state: 2 };
    if (body.tenancyName !== TENANT.tenancyName) return { state: 3 };
    return { state: 1, tenantId: TENANT.id, serverRootAddress: origin + '/' };
  },
  'TokenAuth/Authenticate': ({ body }) => {
    const user = String(body.userNameOrEmailAddress);
    // Accepts "admin" and "admin.demo" but not "administrator", since a dot or the end must
    // follow.
    if (!/^admin(\.|$)/.test(user) || body.password !== passwordOf(user))
      throw new Refusal('登录失败！', '用户名或密码无效');
    // The prefix must match the one that userOf cuts off.
    return { accessToken: 'token-' + user, encryptedAccessToken: 'encrypted', expireInSeconds: 86400, userId: 57 };
  },
  'TokenAuth/LogOut': () => null,
};

/**
 * These handlers rely on a user being given; the session shows only the part of the name before
 * the dot.
 */
export const signedInServices: Services = {
  'Session/GetCurrentLoginInformations': ({ user }) => ({
    user: { id: 57, userName: user.split('.')[0], name: '管理员', surname: '王', emailAddress: 'admin@example.com' },
    tenant: { ...TENANT, edition: { id: 1, displayName: '标准版' } },
    application: { version: '1.0', features: {} },
  }),
  'Session/UpdateUserSignInToken': () => ({ signInToken: 'once', encodedUserId: 'NTc', encodedTenantId: 'Mw' }),
  'Branch/GetAllBranches': () => branches,
  'Profile/ChangePassword': ({ body, user }) => {
    // Compared before the new password is set, so a refused change leaves the old one in force.
    if (body.currentPassword !== passwordOf(user)) throw new Refusal('密码错误', '当前密码不正确');
    passwords.set(user, body.newPassword);
  },
  'Notification/GetNotificationSettings': ({ data }) => data['notificationSettings'][0],
  'Notification/UpdateNotificationSettings': ({ data, body }) => {
    const [settings] = data['notificationSettings'];
    // Finds what was sent for one kind by its name; undefined when it was left out.
    const sent = ({ name }: Row): Row => body.notifications.find((kind: Row) => kind['name'] === name);
    // Goes through the stored kinds, so one that was not sent stays as it is and an unknown name
    // adds nothing.
    const notifications = settings['notifications'].map((kind: Row) => ({ ...kind, ...sent(kind) }));
    // The merged list comes last, or the raw list in the body would replace it.
    data['notificationSettings'] = [{ ...settings, ...body, notifications }];
  },
  'JPush/GetSendJPushs': (call: Call) =>
    page(call.data['messages'], {
      skipCount: call.query.get('SkipCount'),
      maxResultCount: call.query.get('MaxResultCount'),
    }),
};
