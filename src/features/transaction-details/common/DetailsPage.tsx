import type { ReactNode, RefObject } from 'react'
import { StyleSheet, View, type ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space, struckThrough } from '@/ui/tokens'

interface DetailsPageProps {
  headerTitle?: string
  scrollViewRef: RefObject<ScrollView | null>
  children: ReactNode
}

/** The layout that all details pages share. */
export function DetailsPage({ headerTitle = '', scrollViewRef, children }: DetailsPageProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <PageLayout modalProps={{ headerTitle }} scrollEnabled scrollViewRef={scrollViewRef} hideFooterExtraSpace>
      <View style={styles.content}>{children}</View>
      <View style={{ height: bottom + calcDesignSize(8) }} />
    </PageLayout>
  )
}

interface HeadlineProps {
  /** Shown above the amount. */
  title?: string
  amount: string
  date: string
  /** The payment was declined or reverted, so the amount is struck through. */
  isUndone?: boolean
}

export const Headline = ({ title, amount, date, isUndone }: HeadlineProps) => (
  <View style={styles.headline}>
    {!!title && (
      <Text size={17} color={colors['grey-60']}>
        {title}
      </Text>
    )}
    <LargeAmount size={48} textAlign="center" style={isUndone && struckThrough}>
      {amount}
    </LargeAmount>
    <Text size={17} color={colors['grey-60']}>
      {date}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  content: { gap: space('spacing_20') },
  headline: { alignItems: 'center', gap: space('spacing_8') },
})
