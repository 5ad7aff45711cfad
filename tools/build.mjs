// The production build. Merging its many small chunks halves the files before the first screen; the builder takes that
// wish from the environment only.
import { bin, ensureInstalled, root, run } from './install.mjs';

ensureInstalled();
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' };
const status = run(process.execPath, [bin.ng, 'build', ...process.argv.slice(2)], { env });
if (status) process.exit(status);
const { finishScripts } = await import('./finish-scripts.mjs');
await finishScripts(root + 'dist');
