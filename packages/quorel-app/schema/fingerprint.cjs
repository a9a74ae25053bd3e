// Tells builds apart whose schema differs: data kept by another one is of no use.
const { createHash } = require('node:crypto')
const { printSchema } = require('graphql')

module.exports = {
  plugin(schema) {
    const digest = createHash('sha256').update(printSchema(schema)).digest('hex')
    return `export const schemaFingerprint = '${digest.slice(0, 16)}'`
  },
}
