import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { rolldown } from 'rolldown';

/** The builder merges its chunks into the main bundle but keeps the long names that told them apart: 7 kB compressed. */
export async function finishMainBundle(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const name = /<script src="(main[^"]*\.js)"/.exec(page)[1];
  const main = join(folder, name);
  const sourcemap = existsSync(main + '.map');
  const bundle = await rolldown({
    input: main,
    external: (id) => id !== main, // all other files stay as they are
    plugins: [
      {
        name: 'with-source-map',
        load: (id) => ({
          code: readFileSync(id, 'utf8'),
          map: sourcemap ? readFileSync(id + '.map', 'utf8') : undefined,
        }),
      },
    ],
  });
  const minify = { mangle: true, compress: false };
  // Most of this file runs before the first screen: it is compiled while it loads, on another thread.
  const postBanner = '//# allFunctionsCalledOnLoad';
  await bundle.write({ dir: folder, entryFileNames: name, minify, postBanner, sourcemap });
}
