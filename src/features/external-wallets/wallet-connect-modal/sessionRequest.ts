import { settings } from '@/platform/settings'
import type { IProviderMetadata, SessionParams } from '@/platform/walletConnect/contract'

/** What the app requests from every wallet app: Ethereum, and if the wallet has them, the other chains to pay from. */
export const sessionParams: SessionParams = {
  namespaces: {
    eip155: {
      methods: ['eth_sendTransaction', 'personal_sign'],
      chains: ['eip155:1'],
      events: ['chainChanged', 'accountsChanged'],
      rpcMap: {},
    },
  },
  optionalNamespaces: {
    eip155: {
      methods: [
        'eth_sendTransaction',
        'eth_signTransaction',
        'eth_sign',
        'personal_sign',
        'eth_signTypedData',
        'wallet_addEthereumChain',
        'wallet_switchEthereumChain',
      ],
      chains: ['eip155:10', 'eip155:56', 'eip155:137', 'eip155:42161', 'eip155:8453'],
      events: ['chainChanged', 'accountsChanged', 'connect', 'disconnect'],
      rpcMap: {},
    },
  },
}

/** What wallet apps show about this app. */
export const providerMetadata: IProviderMetadata = {
  name: 'Zorvi',
  description: 'Zorvi',
  url: settings.WEBSITE_ADDRESS,
  icons: [settings.LOGO_ADDRESS],
  redirect: { native: 'zorvi://', universal: `https://${settings.APP_LINK_HOST}/` },
}
