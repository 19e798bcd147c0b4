import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useKycProcessing } from './useKycProcessing'

/** Shows the status of the identity check, and what comes next. */
export function KycProcessing() {
  const { image, title, subTitle, bodyComponent, ...layout } = useKycProcessing()
  return (
    <PageLayout {...layout}>
      <View style={[styles.message, !bodyComponent && styles.alone]}>
        <Image source={{ uri: getImageUrl(image) }} width={256} height={256} />
        {title && (
          <Text size={20} weight="semi-bold" textAlign="center">
            {title}
          </Text>
        )}
        {subTitle && (
          <Text size={17} textAlign="center" color={colors['grey-70']}>
            {subTitle}
          </Text>
        )}
      </View>
      {bodyComponent}
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: calcDesignSize(8), paddingHorizontal: calcDesignSize(16) },
  alone: { paddingTop: calcDesignSize(93) },
})
