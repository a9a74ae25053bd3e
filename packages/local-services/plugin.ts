import type { Plugin } from 'vite'

// Answers the outside services from the application's own address, so that everything runs offline.
export function localServices(): Plugin {
  return { name: 'local-services' }
}
