const expo = require('eslint-config-expo/flat');

/** What browsers have and phones lack. Newer features of the language are left out by tsconfig.json. */
const browserOnly = {
  globals: ['crypto', 'document', 'indexedDB', 'localStorage', 'location', 'navigator'],
  intl: ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
};

module.exports = [
  ...expo,
  { ignores: ['dist/*', '.cache/*', '.expo/*'] },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  {
    files: ['**/*.{ts,tsx,js,mjs}'],
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'react-hooks/exhaustive-deps': 'error',
      'react-hooks/rules-of-hooks': 'error',
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['**/*.web.{ts,tsx}', '**/*.test.{ts,tsx}', 'app/core/platform/browserVault.ts'],
    rules: {
      'no-restricted-globals': ['error', ...browserOnly.globals],
      'no-restricted-properties': [
        'error',
        ...browserOnly.intl.map((property) => ({ object: 'Intl', property })),
      ],
    },
  },
];
