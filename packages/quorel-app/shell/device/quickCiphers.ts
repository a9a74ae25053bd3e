import { vi } from 'vitest'

/** For a test with a clock of its own: real ciphers take real time. `vi.restoreAllMocks` brings them back. */
export function quickCiphers() {
  const { subtle } = crypto
  const pass = async (_: unknown, __: unknown, data: BufferSource) => data as ArrayBuffer
  vi.spyOn(subtle, 'digest').mockImplementation(async (_, data) => data as ArrayBuffer)
  vi.spyOn(subtle, 'importKey').mockResolvedValue({} as CryptoKey)
  vi.spyOn(subtle, 'encrypt').mockImplementation(pass)
  vi.spyOn(subtle, 'decrypt').mockImplementation(pass)
}
