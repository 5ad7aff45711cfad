/*
 * Checks that resetting a search brings a list back to what it showed before, for a branch other
 * than the one the client starts with. One story runs for each of four lists, two of them the same
 * screen narrowed by a service type in the address. The heading with its count serves as the
 * fingerprint of the result.
 */
import { expect, test } from './support';

// The tiles of the overview lead to the trips of one service.
const lists = [
  ['运单', 'bills'],
  ['运输单', 'transportations'],
  ['干线', 'transportations?transportationServiceType=1'],
  ['送货', 'transportations?transportationServiceType=3'],
];
for (const [title, path] of lists)
  test(`a station that only receives finds its ${title} again after a search`, async ({ clerk, page }) => {
    // Gives branch 3 a trip of type 3 before the client opens, so that it is there for the first
    // load.
    await clerk.colleague('Transportation/CreateOrUpdateTransportation', {
      ...{ branchId: 3, startingStationId: 3, operationTime: new Date() },
      ...{ transportationName: '川A·10001', transportationServiceType: 3 },
    });
    await clerk.open('/app/main/' + path);
    await clerk.openMenu();
    await clerk.choose('网点', '成都双流网点');
    const heading = page.locator('ion-title', { hasText: title });
    // Waits for a count that does not begin with 0; an empty list would make the comparison at the
    // end meaningless.
    await expect(heading).toContainText(/\([1-9]/);
    const found = (await heading.textContent())!;
    await page.keyboard.press('Escape');

    const search = page.getByRole('button', { name: '查询' });
    await search.click();
    await page.locator('ion-modal').getByRole('textbox').first().fill('没有');
    await page.getByRole('button', { name: '确定' }).click();
    await expect(page.getByText('暂无数据')).toBeVisible();
    await search.click();
    await page.getByRole('button', { name: '重置' }).click();
    await page.getByRole('button', { name: '确定' }).click();
    await expect(heading).toHaveText(found);
  });
