const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const prettier = require('eslint-config-prettier');
const sorted = require('eslint-plugin-simple-import-sort');

// What must never reach the log, by the names that carry it.
const secret =
  '/token|jwt|password|secret|apiKey|contentKey|coords|latitude|longitude|headers|authorization|url$/i';
const inLog = (call) => [
  `${call} Identifier[name=${secret}]:not(CallExpression > Identifier.callee)`,
  `${call} MemberExpression > Identifier.property[name=${secret}]`,
];

const restricted = [
  ...inLog("CallExpression[callee.name='log']").map((selector) => ({
    selector,
    message: 'Tokens, keys, passwords, positions and addresses stay out of the log.',
  })),
  {
    selector: "CallExpression[callee.name='dispatch'] > ObjectExpression",
    message: 'An action creator lets the compiler see the fields.',
  },
  { selector: 'ExportDefaultDeclaration', message: 'Export by name.' },
  { selector: 'TSEnumDeclaration', message: 'A frozen record and its type do it.' },
];

const part = (importNames, message) => ({ name: 'react-native', importNames, message });
const touchables = ['TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback'];

const toolkitParts = [
  part(['Platform'], 'Only app/platform knows on which of the two it runs.'),
  part(['Text'], 'The kit has one text component: components/text/Text.'),
  part(touchables, 'They tell a screen reader no role: take components/buttons/Touchable.'),
  part(['Modal'], 'Banners and toasts would lie below it: take components/screen/Portal.'),
];

module.exports = defineConfig([
  {
    ignores: [
      '**/*.json',
      'dist',
      'android',
      'node_modules',
      '.expo',
      'bench/blank/dist',
      'test-results',
      '.cache',
    ],
  },
  ...expo,
  prettier,
  {
    files: ['**/*.ts', '**/*.tsx'],
    plugins: { 'simple-import-sort': sorted },
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      // A handler may return a promise; a condition must not be one.
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
      '@typescript-eslint/no-non-null-assertion': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { disallowTypeAnnotations: false }],
      // A frozen record and the type of its values share a name.
      '@typescript-eslint/no-redeclare': 'off',
      'max-lines': ['error', { max: 400, skipBlankLines: true, skipComments: true }],
      'no-console': 'error',
      'no-sequences': ['error', { allowInParentheses: false }],
      'no-restricted-syntax': ['error', ...restricted],
      'simple-import-sort/imports': 'error',
      'simple-import-sort/exports': 'error',
      // The compiler knows.
      'import/namespace': 'off',
    },
  },
  {
    files: ['app/**/*.ts', 'app/**/*.tsx'],
    ignores: ['app/platform/**', '**/*.test.tsx', 'app/components/text/Text.tsx'],
    rules: { 'no-restricted-imports': ['error', { paths: toolkitParts }] },
  },
  { files: ['*.js', 'scripts/*.js'], languageOptions: { globals: { __dirname: 'readonly' } } },
  {
    files: ['app/localization/tables/**', 'app/**/*.data.ts', 'services/data/**'],
    rules: { 'max-lines': 'off' },
  },
  {
    files: [
      'services/**',
      'scripts/**',
      'e2e/**',
      'bench/**',
      'trial/**',
      'plugins/**',
      '*.config.ts',
      '*.js',
    ],
    rules: { 'no-console': 'off', 'no-restricted-syntax': 'off' },
  },
  {
    // A test's `use` is no hook, and a fixture without needs has an empty pattern.
    files: ['e2e/**', 'test/androidHost/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
]);
