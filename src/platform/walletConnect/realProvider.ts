import { UniversalProvider } from '@walletconnect/universal-provider'
import { createListeners } from '@/platform/listeners'
import type { IProvider, ProviderOptions } from './contract'
import { prepareRuntime } from './prepareRuntime'
import { walletConnectStorage } from './storage'

export async function createRealProvider({
  projectId,
  relayUrl,
  metadata,
}: ProviderOptions): Promise<IProvider> {
  prepareRuntime()
  const provider = await UniversalProvider.init({
    projectId,
    relayUrl,
    metadata,
    logger: undefined,
    storage: walletConnectStorage,
  })
  // Not at the relay's first word of it: until the library has tidied up, it also throws away every new code.
  const deleted = createListeners<string>()
  provider.on('session_delete', ({ topic }: { topic: string }) => deleted.emit(topic))

  async function end() {
    const topic = provider.session?.topic
    try {
      await provider.disconnect()
    } finally {
      // Without a network the wallet learns of it later, and here the session is over all the same.
      if (topic) deleted.emit(topic)
    }
  }
  let ending: Promise<void> | undefined

  return {
    get session() {
      return provider.session
    },
    connect: sessionParams => provider.connect(sessionParams),
    request: request => provider.request(request),
    disconnect() {
      ending ??= end().finally(() => {
        ending = undefined
      })
      return ending
    },
    onPairingUri: listener => provider.on('display_uri', listener),
    onSessionDeleted: listener => void deleted.subscribe(listener),
  }
}
