// Maps from names to types, so that one piece of code can serve every type of the schema.
const { isObjectType, isUnionType, isInterfaceType } = require('graphql')

// As the types are named: verifySMSCode becomes VerifySmsCode.
const pascalCase = (name) =>
  (name[0].toUpperCase() + name.slice(1)).replace(
    /([A-Z])([A-Z]+)(?=[A-Z][a-z]|$)/g,
    (_, first, rest) => first + rest.toLowerCase(),
  )

module.exports = {
  plugin(schema) {
    const types = Object.values(schema.getTypeMap()).filter(({ name }) => !name.startsWith('__'))
    const objects = types.filter(isObjectType)
    const args = objects.flatMap((type) => {
      const fields = Object.values(type.getFields()).filter((field) => field.args.length)
      const entries = fields.map(({ name }) => `${name}: ${pascalCase(type.name)}${pascalCase(name)}Args`)
      return entries.length ? [`  ${type.name}: { ${entries.join('; ')} }`] : []
    })
    return [
      'export type ObjectTypes = {',
      ...objects.map(({ name }) => `  ${name}: ${pascalCase(name)}`),
      '}',
      'export type AbstractTypes = {',
      ...types
        .filter((type) => isUnionType(type) || isInterfaceType(type))
        .map(({ name }) => `  ${name}: ${name}`),
      '}',
      'export type FieldArguments = {',
      ...args,
      '}',
    ].join('\n')
  },
}
