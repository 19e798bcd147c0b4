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
  const { subscriber } = provider.client.core.relayer
  const deleted = createListeners<string>()
  subscriber.on('subscription_deleted', ({ topic }: { topic: string }) => deleted.emit(topic))

  return {
    get session() {
      return provider.session
    },
    connect: sessionParams => provider.connect(sessionParams),
    request: request => provider.request(request),
    async disconnect() {
      const topic = provider.session?.topic
      try {
        await provider.disconnect()
      } finally {
        // Without a network the relay has nothing to report, and here the session is over all the same.
        if (topic) deleted.emit(topic)
      }
    },
    onPairingUri: listener => provider.on('display_uri', listener),
    onSessionDeleted: listener => void deleted.subscribe(listener),
  }
}
