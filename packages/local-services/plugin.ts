import { type AddressInfo, createServer, type Server } from 'node:net'
import type { Plugin, PreviewServer, ViteDevServer } from 'vite'
import { startServices } from './services.ts'

const loopbacks = ['127.0.0.1', '::1']

// The hosts file says which of them is "localhost", where the server listens. Two users sign in apart at the two.
function answerAtBoth(server: Server) {
  server.once('listening', () => {
    const { address, port } = server.address() as AddressInfo
    if (!loopbacks.includes(address)) return
    const twin = createServer((socket) => server.emit('connection', socket))
    server.once('close', () => twin.close())
    // A machine may lack one of them.
    twin
      .on('error', () => {})
      .listen(
        port,
        loopbacks.find((other) => other !== address),
      )
  })
}

// Answers the outside services from the application's own address, so that everything runs offline.
export function localServices(): Plugin {
  function mount({ middlewares, httpServer }: ViteDevServer | PreviewServer) {
    const { answer, upgrade, close } = startServices()
    middlewares.use(answer)
    httpServer?.on('upgrade', upgrade)
    httpServer?.on('close', close)
    if (httpServer) answerAtBoth(httpServer as Server)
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
