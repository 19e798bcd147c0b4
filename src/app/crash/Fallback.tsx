import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { restartApp } from '@/platform/appRestart'
import { hideSplash } from '@/platform/splash'
import { getImageUrl } from '@/ui/primitives/assets'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

/** The crash screen. */
export function Fallback() {
  // If the app crashes while it starts, nothing else hides the splash screen.
  useEffect(hideSplash, [])

  return (
    <SafeAreaView style={styles.page}>
      <Text size={28} weight="semi-bold" style={styles.title}>
        Well... this is embarrassing
      </Text>
      <View style={styles.middle}>
        <Image source={{ uri: getImageUrl('borken-heart') }} width={256} height={256} />
        <Text size={20} weight="semi-bold" style={styles.headline}>
          It seems we crashed
        </Text>
        <Text size={17} textAlign="center" style={styles.explanation}>
          A report has already been sent to our engineer team
        </Text>
      </View>
      <View style={styles.footer}>
        <Button
          type="primary"
          buttonText="Restart the app"
          buttonTextSize={17}
          rightIcon={buttonIcon('rotate-ccw')}
          onPress={restartApp}
        />
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: colors['primary-grey'] },
  title: { margin: calcDesignSize(16) },
  middle: { alignItems: 'center', paddingHorizontal: calcDesignSize(32) },
  headline: { marginTop: calcDesignSize(32) },
  explanation: { marginTop: calcDesignSize(8) },
  footer: { alignItems: 'center', padding: calcDesignSize(16) },
})
