// Runs all tests: first those of the code, then the browser stories against the built client.
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { bin, ensureInstalled, run } from './install.mjs';

ensureInstalled();
/**
 * A static import would be evaluated before the first line of this script, and so before the
 * packages are installed.
 */
const { ensureBrowser } = await import('./browser.mjs');
ensureBrowser();

/**
 * A new folder for each run, so that counts of an earlier run are never read.
 */
const results = mkdtempSync(join(tmpdir(), 'tests-'));
const unitFile = join(results, 'unit.json');
const storyFile = join(results, 'stories.json');

const unit = run(process.execPath, [
  bin.ng,
  'test',
  '--no-watch',
  '--reporters=default',
  '--reporters=json',
  `--output-file=${unitFile}`,
]);
const build = run(process.execPath, ['tools/build.mjs']);
/**
 * A failed build gives its exit code here and the stories don't run; failed unit tests stop
 * neither.
 */
const stories =
  build ||
  run(process.execPath, [bin.playwright, 'test'], { env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_NAME: storyFile } });

/**
 * A run that broke off may leave no readable report: its counts then fall back to 0.
 */
const read = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return {};
  }
};
const { numPassedTests = 0, numFailedTests = 0 } = read(unitFile);
const { expected = 0, flaky = 0, unexpected = 0, skipped = 0 } = read(storyFile).stats ?? {};
if (skipped)
  console.log('\nLeft out: the stories on an iPhone. They need the Debian packages webkit2gtk-driver, xvfb and xauth.');
const late = flaky ? `, ${flaky} of them only at the second try` : '';
// With 100 unit tests passed, 40 stories expected and 2 flaky, it says 142 passed.
console.log(`\n${numPassedTests + expected + flaky} passed${late}, ${numFailedTests + unexpected} failed`);
// The exit codes decide, not the counts: a failed build would show 0 failed.
process.exit(unit || stories ? 1 : 0);
