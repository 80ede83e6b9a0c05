/*
 * Sets the lint rules for the project's scripts, TypeScript and Vue components. Shared presets
 * come first, then the project's own rules, then blocks for certain files.
 */
import js from '@eslint/js'
import prettier from 'eslint-config-prettier'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/**
 * Order matters, because a later entry overrides an earlier one for the same file. `prettier`
 * stays last to switch off formatting rules that would conflict with it. In `.vue` files, the
 * TypeScript parser is set only for the script part. The promise rules need type information, so
 * their block turns on `projectService` and covers `.ts` files outside the tests.
 */
export default ts.config(
  { ignores: ['dist', 'cordova/{platforms,plugins,www}', 'test-results', 'playwright-report'] },
  js.configs.recommended,
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      'vue/no-v-text-v-html-on-component': 'error',
      'vue/block-order': ['error', { order: ['script', 'template', 'style'] }],
      '@typescript-eslint/consistent-type-imports': 'error',
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ObjectExpression > SpreadElement > ObjectExpression',
          message:
            'Write the fields directly: TypeScript doesn’t check the field names in a spread object literal.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/**/*.test.ts'],
    rules: { 'no-restricted-globals': ['error', 'process', 'Buffer', 'global'] },
  },
  {
    files: ['**/*.ts'],
    ignores: ['**/*.test.ts', 'tests/**'],
    languageOptions: { parserOptions: { projectService: true, extraFileExtensions: ['.vue'] } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
    },
  },
  prettier,
)
