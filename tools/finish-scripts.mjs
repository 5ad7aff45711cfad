import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { rolldown } from 'rolldown';

/** What the build leaves to do for the scripts that a phone loads. */
export async function finishScripts(folder) {
  await shortenNames(folder);
  // Most of a screen's code runs when it opens: it is compiled while it loads, on another thread. Older web views take
  // the line for a comment. It would shift a source map.
  for (const name of readdirSync(folder)) {
    const file = join(folder, name);
    if (!name.endsWith('.js') || existsSync(file + '.map')) continue;
    writeFileSync(file, '//# allFunctionsCalledOnLoad\n' + readFileSync(file, 'utf8'));
  }
}

/** The builder merges its chunks into the main bundle but keeps the long names that told them apart: 7 kB compressed. */
async function shortenNames(folder) {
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
  await bundle.write({ dir: folder, entryFileNames: name, minify, sourcemap });
}
