import js from '@eslint/js'
import prettier from 'eslint-config-prettier'
import vue from 'eslint-plugin-vue'
import globals from 'globals'
import ts from 'typescript-eslint'

// A file imports from its own floor or from below, never from above.
const floors = [['types'], ['core', 'plugins'], ['design-system', 'i18n'], ['store'], ['features'], ['app']]

const floorRules = floors.slice(0, -1).map((folders, floor) => ({
  files: folders.map((folder) => `src/${folder}/**/*.{ts,vue}`),
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: floors
              .slice(floor + 1)
              .flat()
              .map((folder) => `@/${folder}/**`),
            message: 'This floor may not reach up. Take the store and the translator from sharedInstances.',
          },
        ],
      },
    ],
  },
}))

export default ts.config(
  { ignores: ['dist', 'test-results', 'playwright-report'] },
  js.configs.recommended,
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    languageOptions: { globals: { ...globals.browser, ...globals.node } },
    rules: {
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      'vue/no-v-text-v-html-on-component': 'error',
      'vue/block-order': ['error', { order: ['script', 'template', 'style'] }],
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/**/*.test.ts'],
    rules: { 'no-restricted-globals': ['error', 'process', 'Buffer', 'global'] },
  },
  ...floorRules,
  {
    // Tests may stand a whole road up, from the screen down to the local back end.
    files: ['**/*.test.ts'],
    rules: { 'no-restricted-imports': 'off' },
  },
  prettier,
)
