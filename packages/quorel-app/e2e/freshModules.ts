import { vi } from 'vitest'

// Files take turns in one process, which keeps its libraries loaded. Our own modules, and with them the demo world, start anew.
vi.resetModules()
