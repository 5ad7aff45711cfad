/*
 * Takes one warehouse from entry through search to correction and compares the screen with the
 * requests gathered in sent. The first attempt, without a name, must send nothing: sent[0] is
 * already the named warehouse and sent[1] the correction.
 */
import { expect, test } from './support';

test('a warehouse is entered, found and corrected, and keeps what its form does not show', async ({ clerk, page }) => {
  const sent = clerk.watch('Warehouse/CreateOrUpdateWarehouse');
  const form = page.locator('app-create-or-edit-warehouse');
  const rows = page.locator('kiv-list-row');
  await clerk.open('/app/main/warehouses');
  await expect(rows.first()).toBeVisible();

  await page.getByRole('button', { name: '新建', exact: true }).click();
  await page.getByRole('button', { name: '保存' }).click();
  await clerk.answer('确定');
  await expect(form.getByLabel('仓库名称')).toBeFocused();
  await form.getByLabel('仓库名称').fill('青浦三号库');
  await form.getByRole('button', { name: '所在地区' }).click();
  await page.locator('kiv-region-picker').getByRole('button', { name: '确定' }).click();
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(sent[0]).toMatchObject({ branchId: 1, warehouseName: '青浦三号库', warehouseType: 0, coordinateType: 0 });

  await page.getByRole('button', { name: '查询' }).click();
  await page.locator('app-warehouse-query').getByLabel('仓库名称').fill('三号');
  await page.getByRole('button', { name: '确定' }).click();
  // The query must leave a single row, as the click on rows below fails when several match.
  await expect(rows).toHaveCount(1);

  // The record gets values that the form has no fields for before it is read for editing. They
  // must come back in sent[1] beside the new contact, or each correction would wipe them.
  await clerk.change('Warehouse/GetWarehouseForEdit', (warehouse) =>
    Object.assign(warehouse, { isActive: true, longitude: 121.1, streetCode: '110101001' }),
  );
  await rows.click();
  await form.getByLabel('联系人').fill('王芳');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  expect(sent[1]).toMatchObject({ contact: '王芳', isActive: true, longitude: 121.1, streetCode: '110101001' });
});
