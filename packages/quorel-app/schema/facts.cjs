// What the running application has to know of the schema.
const { createHash } = require('node:crypto')
const { isObjectType, printSchema } = require('graphql')

module.exports = {
  plugin(schema) {
    const digest = createHash('sha256').update(printSchema(schema)).digest('hex')
    const objects = Object.values(schema.getTypeMap()).filter(isObjectType)
    const names = objects.map(({ name }) => name).filter((name) => !name.startsWith('__'))
    return [
      '/** Tells builds apart whose schema differs. */',
      `export const schemaFingerprint = '${digest.slice(0, 16)}'`,
      `export const objectTypes = '${names.join(' ')}'.split(' ')`,
    ].join('\n')
  },
}
