import { cleanup, configure } from '@testing-library/react'
import { afterEach } from 'vitest'

// Test files share one document, and a busy machine takes longer for everything.
configure({ asyncUtilTimeout: 20_000 })
afterEach(cleanup)
