/*
 * Sets the lint rules for the client, its tests and its templates, and keeps the source folders in
 * layers by restricting their imports. layer joins the bans in wrapped with a folder's own
 * patterns, which arrows and inside build. When two entries set the same rule for a file, the
 * later one replaces the options of the earlier and doesn't add to them. So wide globs stand
 * before narrow ones, and layer repeats wrapped each time.
 */
import angular from 'angular-eslint';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';

/**
 * Type imports are let through where they cost nothing, as they are gone after compilation. The
 * platform's entry picks the ban on the whole kit by its index, 2, so a new entry belongs after
 * it.
 */
const wrapped = [
  { regex: '^dayjs', message: 'Dates go through @platform/date.' },
  { regex: '^@capacitor(-community)?/', message: 'The phone is reached through src/platform/phone.' },
  {
    regex: '^@ionic/angular$',
    allowTypeImports: true,
    message:
      'Import a control from its own entry (@ionic/angular/ion-button): the whole kit would come with the first download.',
  },
  {
    regex: '^@ionic/angular/ion-(input|textarea|select|toggle|checkbox|radio-group|range|searchbar|segment|datetime)',
    message: "The kit's form controls bring the forms package into the first download: use native inputs in its look.",
  },
];

/**
 * Here types are not excepted: a lower layer may not even name a type of a higher one.
 */
const arrows = (regex) => ({ regex, message: 'Arrows go app → kiv → core → shared and platform.' });
/**
 * The rule looks at static imports, so import() passes. In src/app/main/trucks, '../offers/x' is
 * caught while '../../freight/x' is not, because the lookahead refuses a second step up. One
 * folder deeper the pattern starts with two steps, and '../x' stays within the family.
 */
const inside = (regex) => ({
  regex,
  allowTypeImports: true,
  message: "A family opens another one's screens by import(). What several families need stands in src/app/freight.",
});

/** The layers of the client, and what each may not import. */
const layer = (files, ...patterns) => ({
  files,
  ignores: ['**/*.test.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': ['error', { patterns: [...wrapped, ...patterns] }],
  },
});

/**
 * A file such as src/app/main/trucks/a.ts matches the layer for all of src/app and then the one
 * for families, whose options win. The platform sets the rule without layer: it is where dayjs and
 * the phone are wrapped, so those bans don't apply there.
 */
export default defineConfig(
  { ignores: ['dist', 'node_modules', '.angular', 'test-results', 'android', 'ios'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/component-selector': [
        'error',
        { type: 'element', prefix: ['app', 'kiv', 'lcl', 'transportation'], style: 'kebab-case' },
      ],
      '@angular-eslint/directive-selector': ['error', { type: 'attribute', prefix: 'kiv', style: 'camelCase' }],
      '@angular-eslint/no-output-native': 'off',
      '@typescript-eslint/consistent-type-definitions': 'error',
      '@typescript-eslint/explicit-module-boundary-types': 'off',
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    plugins: { 'import-x': importX },
    settings: { 'import-x/extensions': ['.ts'], 'import-x/resolver-next': [createTypeScriptImportResolver()] },
    rules: { 'import-x/no-cycle': ['error', { ignoreExternal: true }] },
  },
  // Sample records and answers are whatever a test or the client makes of them.
  { files: ['dev/**/*.ts', 'e2e/**/*.ts', '**/*.test.ts'], rules: { '@typescript-eslint/no-explicit-any': 'off' } },
  { files: ['**/*.html'], extends: [angular.configs.templateRecommended] },
  layer(['src/app/**/*.ts', 'src/main.ts']),
  layer(['src/app/{freight,main/*}/*.ts'], inside('^\\.\\./(?!\\.\\./)')),
  layer(['src/app/main/*/*/*.ts'], inside('^\\.\\./\\.\\./(?!\\.\\./)')),
  layer(['src/kiv/**/*.ts'], arrows('^@freight/|\\.\\./app/')),
  layer(['src/core/**/*.ts'], arrows('^@(freight|kiv)/|\\.\\./(app|kiv)/')),
  layer(['src/shared/**/*.ts'], arrows('^@(freight|kiv|core)/')),
  {
    files: ['src/platform/**/*.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [{ regex: '^@(freight|kiv|core|api)/' }, wrapped[2]] },
      ],
    },
  },
);
