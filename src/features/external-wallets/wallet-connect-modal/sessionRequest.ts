import { settings } from '@/platform/settings'
import type { IProviderMetadata, SessionParams } from '@/platform/walletConnect/contract'

/** What every wallet app is asked for: Ethereum, and where it can the chains that payments come from. */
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

/** How wallet apps present this one. */
export const providerMetadata: IProviderMetadata = {
  name: 'Zorvi',
  description: 'Zorvi',
  url: settings.WEBSITE_ADDRESS,
  icons: [settings.LOGO_ADDRESS],
  redirect: { native: 'zorvi://', universal: `https://${settings.APP_LINK_HOST}/` },
}
