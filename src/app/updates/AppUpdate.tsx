import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useImageAspectRatio } from '@/ui/images/useImageAspectRatio'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useAppUpdate } from './useAppUpdate'

const picture = getImageUrl('AppUpdateReview')

/** Offers the newer version of the app. */
export function AppUpdate() {
  const { headerMessage, subMessage, list, hideCloseButton, onClosePress, ...buttons } = useAppUpdate()
  const aspectRatio = useImageAspectRatio(picture)
  const { bottom } = useSafeAreaInsets()

  return (
    <PageLayout
      {...buttons}
      modalProps={{ headerTitle: '', hideCloseButton, onClosePress }}
      scrollEnabled
      hideFooterBackground
      hideFooterExtraSpace
    >
      <Text size={28} weight="semi-bold" textAlign="center" style={styles.title}>
        {headerMessage}
      </Text>
      <View style={styles.picture}>
        <Image source={{ uri: picture }} width={358} height={358 / aspectRatio} />
      </View>
      <ComponentContainer>
        <Text size={17} color={colors['grey-60']}>
          {subMessage}
        </Text>
      </ComponentContainer>
      <ComponentContainer customStyle={styles.reasons}>
        <Text size={17} color={colors['grey-60']} style={styles.question}>
          Why do I need this update?
        </Text>
        {list.map(({ icon, title, desc }, index) => (
          <StepRow
            key={title}
            index={index}
            length={list.length}
            icon={<Icon name={icon} size={calcDesignSize(24)} />}
            title={title}
            desc={desc}
          />
        ))}
      </ComponentContainer>
      <View style={{ height: bottom + calcDesignSize(100) }} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  title: { width: '60%', alignSelf: 'center' },
  picture: { marginVertical: calcDesignSize(48), alignItems: 'center' },
  reasons: { marginTop: calcDesignSize(16) },
  question: { marginBottom: calcDesignSize(16) },
})
