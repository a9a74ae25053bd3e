// Types and typed documents appear beside each .graphql file.
const { textModules } = require('./api/documents.cjs')

const app = __dirname

const scalars = { Date: { input: 'string', output: 'number' } }

/** @type {import('@graphql-codegen/cli').CodegenConfig} */
module.exports = {
  schema: `${app}/schema/*.graphql`,
  generates: {
    [`${app}/schema/types.generated.ts`]: {
      plugins: ['typescript', `${app}/schema/typeMaps.cjs`],
      config: { scalars, enumsAsTypes: true, skipTypename: false, useTypeImports: true },
    },
    [`${app}/schema/facts.generated.ts`]: { plugins: [`${app}/schema/facts.cjs`] },
    ...Object.fromEntries(
      textModules.map((module) => [
        `${app}/${module}`,
        { plugins: [`${app}/api/documents.cjs`], config: { textsOf: module } },
      ]),
    ),
    [`${app}/`]: {
      documents: [`${app}/{api,shell,components,features,console,gallery}/**/*.graphql`],
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts', baseTypesPath: 'schema/types.generated.ts' },
      plugins: ['typescript-operations', `${app}/api/documents.cjs`],
      config: {
        scalars,
        enumsAsTypes: true,
        useTypeImports: true,
        documentMode: 'documentNodeImportFragments',
        dedupeFragments: true,
      },
    },
  },
}
