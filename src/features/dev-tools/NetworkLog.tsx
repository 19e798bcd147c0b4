import { useState, useSyncExternalStore } from 'react'
import { StyleSheet, Text as PlainText, View } from 'react-native'
import { networkRecorder } from '@/platform/networkRecorder'
import type { NetworkEntry } from '@/platform/networkRecorder/contract'
import { share } from '@/platform/share'
import { Button } from '@/ui/primitives/Button'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, figureFont } from '@/ui/tokens'

const headersText = (headers: Record<string, string> = {}) =>
  Object.entries(headers)
    .map(([name, value]) => `${name}: ${value}`)
    .join('\n')

const wholeText = (entry: NetworkEntry) =>
  [
    `${entry.method} ${entry.url}`,
    headersText(entry.requestHeaders),
    entry.requestBody,
    `→ ${entry.status ?? 'no answer'}`,
    headersText(entry.responseHeaders),
    entry.responseBody,
  ]
    .filter(Boolean)
    .join('\n')

/** The latest requests and their responses, the newest first. The recorder has already masked all secrets. */
export function NetworkLog() {
  const entries = useSyncExternalStore(networkRecorder.subscribe, networkRecorder.entries)
  const isPaused = useSyncExternalStore(networkRecorder.subscribe, networkRecorder.isPaused)
  const [openId, setOpenId] = useState<number>()

  const exportAll = () =>
    share.toAny('Network log', entries.map(wholeText).join('\n\n')).catch(() => undefined)

  return (
    <View style={styles.log}>
      <View style={styles.buttons}>
        <Tool text={isPaused ? 'Resume' : 'Pause'} onPress={() => networkRecorder.setPaused(!isPaused)} />
        <Tool text="Clear" onPress={networkRecorder.clear} />
        <Tool text="Export" onPress={() => void exportAll()} />
      </View>
      {entries.toReversed().map(entry => (
        <Touchable
          key={entry.id}
          aria-expanded={entry.id === openId}
          onPress={() => setOpenId(entry.id === openId ? undefined : entry.id)}
          style={styles.entry}
        >
          <Text size={13} color={(entry.status ?? 0) < 400 ? colors['grey-80'] : colors['red-50']}>
            {`${entry.status ?? '…'} ${entry.method} ${entry.url} ${entry.durationMs ?? ''}`}
          </Text>
          {entry.id === openId && (
            <PlainText selectable style={styles.details}>
              {wholeText(entry)}
            </PlainText>
          )}
        </Touchable>
      ))}
    </View>
  )
}

const Tool = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Button type="secondary" size="x-small" buttonText={text} onPress={onPress} />
)

const styles = StyleSheet.create({
  log: { alignSelf: 'stretch', marginTop: calcDesignSize(20) },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: calcDesignSize(8) },
  entry: {
    paddingVertical: calcDesignSize(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors['grey-30'],
  },
  // iOS has no font called "monospace".
  details: { fontFamily: 'monospace', ...figureFont, fontSize: calcDesignSize(11) },
})
