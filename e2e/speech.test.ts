/*
 * Checks how incoming push notifications become speech requests and clips, and how the speech and
 * notification settings are loaded, saved and dropped. Notifications are events dispatched on the
 * document. What the client does with them is seen in recorded requests, in clips made from
 * answers of a route, and in localStorage. Listeners, init scripts and routes are set up before
 * the step whose traffic they must catch.
 */
import { expect, test } from './support';

test('a notification is spoken by the speech host, which learns nothing of the client', async ({ clerk, page }) => {
  const requests: { headers: Record<string, string>; body: string }[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/text2audio')) requests.push({ headers: request.headers(), body: request.postData()! });
  });
  await page.addInitScript(() =>
    Object.assign(window, {
      JPush: { setBadge: () => 0, setApplicationIconBadgeNumber: () => 0, init: () => 0, getRegistrationID: () => 0 },
    }),
  );
  await clerk.open();
  await expect(clerk.bills).toHaveCount(17);
  // An event that is dispatched before the client listens is lost, so the notification is sent
  // again until a request shows up. That can leave more than one request in the list, which is why
  // just the first is compared below.
  await expect(async () => {
    await clerk.hear('新 运单');
    expect(requests.length).toBeGreaterThan(0);
  }).toPass();
  const [{ headers, body }] = requests;
  expect(body).toBe(
    `tex=${encodeURIComponent(encodeURIComponent('新 运单'))}&lan=zh&cuid=speech-token&ctp=1&aue=3&spd=5&pit=5&vol=9&per=0&tok=speech-token`,
  );
  expect(Object.keys(headers).filter((name) => /authorization|tenant|culture|requested/.test(name))).toEqual([]);
});

test('notifications that arrive together right after the start are heard in their order', async ({ clerk, page }) => {
  const titles = Array.from({ length: 8 }, (_, index) => '运'.repeat(index + 1));
  await page.route('**/text2audio', (route) => {
    // The text is encoded twice in the body: URLSearchParams undoes one layer and
    // decodeURIComponent the other.
    const text = decodeURIComponent(new URLSearchParams(route.request().postData()!).get('tex')!);
    return route.fulfill({ contentType: 'audio/mp3', body: text });
  });
  await page.addInitScript(() => {
    const heard: number[] = [];
    const make = URL.createObjectURL;
    // The answer is the text itself, and 运 takes three bytes in UTF-8, so size / 3 gives back the
    // title's length: a clip of 12 bytes is the title with four characters.
    URL.createObjectURL = (clip: Blob) => (heard.push(clip.size / 3), make(clip));
    Object.assign(window, { heard });
  });
  await clerk.open();
  await clerk.settled();
  // The eight events go out in one synchronous loop, so the last has arrived before the answer to
  // the first can be handled.
  await page.evaluate((all) => {
    for (const title of all)
      document.dispatchEvent(Object.assign(new Event('jpush.receiveNotification'), { aps: { alert: { title } } }));
  }, titles);
  const heard = () => page.evaluate(() => (window as unknown as { heard: number[] }).heard);
  await expect.poll(heard).toEqual(titles.map(({ length }) => length));
});

test('the speech settings keep what they have no control for, and count only once they are stored', async ({
  clerk,
  page,
}) => {
  const stored = (): Promise<string | undefined> =>
    page.evaluate(() => Object.entries(localStorage).find(([key]) => key.endsWith('ttsSettings'))?.[1] as string);
  const saves = clerk.watch('Speech/SaveTtsSettings');
  // This value has no counterpart among the controls used below; it must come back unchanged in
  // the saved settings.
  await clerk.change('Speech/GetTtsSettings', (settings) => (settings['per'] = 2));
  await clerk.open('/app/main/settings');
  await page.getByText('语音设置').click();
  await page.getByRole('slider', { name: '语速' }).fill('8');
  await clerk.refuse('Speech/SaveTtsSettings', '不能保存');
  await page.getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  await expect(page.getByRole('slider', { name: '语速' })).toHaveValue('8');
  expect(await stored()).toBeUndefined();

  await clerk.restore('Speech/SaveTtsSettings');
  await page.getByRole('switch', { name: '语音总开关' }).click();
  await expect(page.getByRole('slider', { name: '语速' })).toBeDisabled();
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.locator('ion-toast')).toContainText('保存成功');
  const settings = { spd: 8, pit: 5, vol: 9, per: 2, playSpeech: false, pushNotification: true };
  // The refused attempt was recorded too, so the last request is the one that counts.
  expect(saves.at(-1)).toEqual(settings);
  // The stored value is JSON text wrapped in a JSON string, hence two parses.
  expect(JSON.parse(JSON.parse((await stored())!))).toEqual(settings);

  await clerk.signOut();
  await expect(page).toHaveURL(/account\/login/);
  expect(await stored()).toBeUndefined();
});

for (const [title, operation] of [
  ['通知设置', 'Notification/GetNotificationSettings'],
  ['语音设置', 'Speech/GetTtsSettings'],
])
  test(`${title} that the server does not send close with a word, and nothing can be saved`, async ({
    clerk,
    page,
  }) => {
    await clerk.open('/app/main/settings');
    for (const answer of [{ status: 204 }, { json: { __abp: true, success: true, result: null } }]) {
      // The route added last is asked first, so the second round's answer takes over from the
      // first without an unroute.
      await page.route(`**/${operation}`, (route) => route.fulfill(answer));
      await page.getByText(title, { exact: true }).click();
      await expect(clerk.dialog('加载失败，请稍后重试。')).toBeVisible();
      await clerk.answer('确定');
      await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
    }
  });
