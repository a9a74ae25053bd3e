import type { Plugin, PreviewServer, ViteDevServer } from 'vite'
import { startServices } from './services.ts'

// Answers the outside services from the application's own address, so that everything runs offline.
export function localServices(): Plugin {
  function mount({ middlewares, httpServer }: ViteDevServer | PreviewServer) {
    const { answer, upgrade, close } = startServices()
    middlewares.use(answer)
    httpServer?.on('upgrade', upgrade)
    httpServer?.on('close', close)
  }
  return {
    name: 'local-services',
    configureServer: mount,
    configurePreviewServer: mount,
    transformIndexHtml: (_, { server }) =>
      [
        process.env.QUOREL_IDENTITY_URL?.startsWith('/') && '/local/identity/frame.js',
        server && '/local/browserWallet/installed.js',
      ].flatMap((src) =>
        src ? { tag: 'script', attrs: { src, defer: true }, injectTo: 'head' as const } : [],
      ),
  }
}
