/*
 * Opens everything on the dashboard, takes a screenshot and prints size and visibility of a form
 * table's ancestors.
 */
import { open } from './_forma-common.mjs';
const { browser, page } = await open();
await page.click('#all');
await page.waitForTimeout(2500);
await page.screenshot({ path: '/tmp/forma-dbg.png' });
// Climbs out of shadow roots through their host; the document has none, which ends the loop.
console.log(await page.evaluate(() => { let e = document.querySelector('kiv-dynamic-form-table details'); const out = []; while (e) { const r = e.getBoundingClientRect(), c = getComputedStyle(e); out.push([e.tagName, e.className, r.width, r.height, c.display, c.visibility, c.opacity].join(' ')); e = e.parentElement ?? e.getRootNode().host; } return out.join('\n'); }));
await browser.close();
