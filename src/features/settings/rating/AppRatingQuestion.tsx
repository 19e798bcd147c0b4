import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getImageUrl } from '@/ui/primitives/assets'
import { Button } from '@/ui/primitives/Button'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useAppRatingQuestion } from './useAppRatingQuestion'

/**
 * Asks whether the customer enjoys the app. "Yes" leads to the store's review prompt, "Not really" to the feedback
 * form.
 */
export function AppRatingQuestion() {
  const { isRequestingReview, onNotReallyPress, onYesILoveItPress } = useAppRatingQuestion()
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text size={28} weight="semi-bold" textAlign="center" role="heading">
          Are you enjoying Zorvi?
        </Text>
        <Text size={20} color={colors['grey-60']} textAlign="center">
          This is your chance to help influence the future of finance
        </Text>
        <Image source={{ uri: getImageUrl('app-rating') }} width={358} height={335} style={styles.picture} />
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: Math.max(bottom, calcDesignSize(16)) }]}>
        <Button type="secondary" fullWidth buttonText="Not really 👎" onPress={onNotReallyPress} />
        <Button
          type="primary"
          fullWidth
          buttonText="Yes, I love it 👍"
          loading={isRequestingReview}
          onPress={onYesILoveItPress}
          buttonCustomStyle={styles.raised}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  content: {
    alignItems: 'center',
    paddingTop: calcDesignSize(36),
    paddingHorizontal: calcDesignSize(16),
    gap: calcDesignSize(8),
  },
  picture: { marginTop: calcDesignSize(96) },
  buttons: {
    flexDirection: 'row',
    gap: calcDesignSize(8),
    paddingTop: calcDesignSize(8),
    paddingHorizontal: calcDesignSize(16),
  },
  raised: { boxShadow: `0px 4px 12px ${colors['blue-50']}66` },
})
