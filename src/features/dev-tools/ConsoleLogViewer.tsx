import { StyleSheet, Text as PlainText, View } from 'react-native'
import { setClipboardText } from '@/platform/clipboard'
import { Button } from '@/ui/primitives/Button'
import { errorAlert } from '@/ui/toasts/toasts'
import { calcDesignSize, figureFont } from '@/ui/tokens'

interface ConsoleLogViewerProps {
  logs: string[]
  clearLogs: () => void
}

/** The output of the developer tools, line by line. */
export function ConsoleLogViewer({ logs, clearLogs }: ConsoleLogViewerProps) {
  async function copyLogs() {
    if (await setClipboardText(logs.join('\n'))) errorAlert('Logs copied to clipboard')
  }
  return (
    <View style={styles.console}>
      <View style={styles.lines} role="log">
        {logs.map((line, index) => (
          <PlainText key={index} selectable style={styles.line}>
            {line}
          </PlainText>
        ))}
      </View>
      <View style={styles.buttons}>
        <Button type="primary" size="small" buttonText="Clear Logs" onPress={clearLogs} />
        <Button type="primary" size="small" buttonText="Copy Logs" onPress={() => void copyLogs()} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  console: {
    flexGrow: 1,
    alignSelf: 'stretch',
    marginTop: calcDesignSize(16),
    padding: calcDesignSize(10),
    backgroundColor: '#1e1e1e',
  },
  lines: { flexGrow: 1, minHeight: calcDesignSize(160) },
  line: {
    marginVertical: calcDesignSize(2),
    color: '#00ff00',
    fontSize: calcDesignSize(12),
    fontFamily: 'monospace',
    // iOS has no font called "monospace".
    ...figureFont,
  },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: calcDesignSize(8),
    marginBottom: calcDesignSize(12),
  },
})
