import { beforeAll } from 'vitest'
import { buildApplication } from './build'
import { serve } from './server'

/**
 * Serves a build of its own in which a file of this folder stands for every page, for journeys through what no
 * page shows. The release has no trace of it. The address is there once the tests run. `kept` are the pages that
 * stay themselves.
 */
export function serveTestPage(file: string, settings: Record<string, string> = {}, kept: string[] = []) {
  const served = { address: '' }
  beforeAll(async () => {
    const build = await buildApplication({ ...settings, TEST_PAGE: file, KEPT_PAGES: kept.join() })
    served.address = await serve(build)
  })
  return served
}
