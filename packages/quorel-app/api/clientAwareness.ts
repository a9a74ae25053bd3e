import { name } from '#/package.json'

/** How requests name the application to the service. */
export const clientAwareness = { name, version: '0.0.1' }
