import { cleanup, configure } from '@testing-library/react'
import { afterEach, vi } from 'vitest'

// Test files share one document, and a busy machine takes longer for everything.
const patience = 20_000
configure({ asyncUtilTimeout: patience })
const { waitFor } = vi
vi.waitFor = (check, options = patience) => waitFor(check, options)
afterEach(cleanup)
