// The production build. Merging its many small chunks halves the files before the first screen; the builder takes that
// wish from the environment only.
import { bin, ensureInstalled, run } from './install.mjs';

ensureInstalled();
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: '1' };
process.exit(run(process.execPath, [bin.ng, 'build', ...process.argv.slice(2)], { env }));
