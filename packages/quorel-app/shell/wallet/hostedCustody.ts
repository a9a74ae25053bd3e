import { Buffer } from 'buffer'
// @ts-expect-error It comes without types.
import process from 'process/browser'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { Custody } from './inAppWallet'
import { walletNetwork } from './walletNetworks'
import type { WalletProvider } from './walletSigner'

const { clientId, verifier, logoDark, logoLight } = runtimeConfig.nft.web3auth
const { custodyNetwork, rpcUrl, explorerUrl, ...chain } = walletNetwork

const chainConfig = {
  ...chain,
  chainNamespace: 'eip155',
  rpcTarget: rpcUrl,
  blockExplorerUrl: explorerUrl,
  logo: `${runtimeConfig.commonStorageUrl}images/nft/polygon.png`,
} as const

const viewPatience = 30_000

export async function startCustody(): Promise<Custody> {
  // The libraries expect these of Node.js as soon as they load.
  Object.assign(globalThis, { Buffer, process, global: globalThis })
  const [{ Web3AuthNoModal }, { AuthAdapter }, { EthereumPrivateKeyProvider }, { WalletServicesPlugin }] =
    await Promise.all([
      import('@web3auth/no-modal'),
      import('@web3auth/auth-adapter'),
      import('@web3auth/ethereum-provider'),
      import('@web3auth/wallet-services-plugin'),
    ])

  // Its logging stays off: it would print the object that holds the key.
  const service = new Web3AuthNoModal({
    clientId,
    web3AuthNetwork: custodyNetwork,
    privateKeyProvider: new EthereumPrivateKeyProvider({ config: { chainConfig } }),
  })
  const adapter = new AuthAdapter({
    adapterSettings: {
      uxMode: 'redirect',
      loginConfig: { jwt: { name: verifier, verifier, typeOfLogin: 'jwt', clientId } },
    },
  })
  const view = new WalletServicesPlugin({
    walletInitOptions: {
      whiteLabel: {
        showWidgetButton: false,
        hideWalletConnect: false,
        mode: 'dark',
        theme: { primary: '#00a8ff' },
        logoDark,
        logoLight,
      },
    },
  })
  service.configureAdapter(adapter).addPlugin(view)
  await service.init()

  // The view signs in by itself after the service, and tells of only some of its failures.
  const viewConnected = () =>
    new Promise<void>((resolve, reject) => {
      if (view.status === 'connected') return resolve()
      const fail = () => reject(Object.assign(new Error("The wallet's view did not start"), { code: -32002 }))
      view.once('connected', () => resolve()).once('errored', fail)
      setTimeout(fail, view.status === 'errored' ? 0 : viewPatience)
    })

  return {
    provider: () => (service.connected ? (service.provider as WalletProvider) : null),
    signIn: (idToken, redirectUrl) =>
      service.connectTo(adapter.name, {
        loginProvider: 'jwt',
        redirectUrl,
        extraLoginOptions: {
          id_token: idToken,
          domain: runtimeConfig.domain,
          verifierIdField: 'sub',
          response_type: 'token',
          scope: 'email',
        },
      }),
    signOut: async () => service.connected && service.logout(),
    async showHome() {
      await viewConnected()
      await view.showWalletUi({ show: true, path: 'home' })
    },
  }
}
