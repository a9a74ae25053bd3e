// What the running application has to know of the schema.
const { createHash } = require('node:crypto')
const { getNamedType, isObjectType, printSchema } = require('graphql')

/** By type and field, every list that is read page by page, with its arguments but for the page. */
function findPagedLists(objects) {
  const lists = objects.map((type) => [
    type.name,
    Object.fromEntries(
      Object.values(type.getFields())
        .filter((field) => getNamedType(field.type).name === 'PageResult')
        .map(({ name, args }) => [name, args.map((arg) => arg.name).filter((arg) => arg !== 'pageInput')]),
    ),
  ])
  return Object.fromEntries(lists.filter(([, fields]) => Object.keys(fields).length))
}

module.exports = {
  plugin(schema) {
    const digest = createHash('sha256').update(printSchema(schema)).digest('hex')
    const objects = Object.values(schema.getTypeMap()).filter(isObjectType)
    const names = objects.map(({ name }) => name).filter((name) => !name.startsWith('__'))
    return [
      '/** Tells builds apart whose schema differs. */',
      `export const schemaFingerprint = '${digest.slice(0, 16)}'`,
      `export const objectTypes = '${names.join(' ')}'.split(' ')`,
      '/** Every list that is read page by page, with the arguments that tell two of its lists apart. */',
      `export const pagedLists: Record<string, Record<string, string[]>> = ${JSON.stringify(findPagedLists(objects))}`,
    ].join('\n')
  },
}
