import { beforeAll } from 'vitest'
import { buildApplication } from './build'
import { serve } from './server'

/** Serves a build with settings of its own. The address is there once the tests run. */
export function serveBuild(settings: Record<string, string>) {
  const served = { address: '' }
  beforeAll(async () => {
    served.address = await serve(await buildApplication(settings))
  }, 300_000)
  return served
}
