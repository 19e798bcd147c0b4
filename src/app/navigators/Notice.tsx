import type { PropsWithChildren, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

interface NoticeProps extends PropsWithChildren {
  picture?: ReactNode
  title: string
  text: string
}

/** Fills the place of a page that cannot be shown; below it stands what can be done. */
export const Notice = ({ picture, title, text, children }: NoticeProps) => (
  <SafeAreaView style={styles.page}>
    {picture}
    <Text size={20} weight="semi-bold" textAlign="center">
      {title}
    </Text>
    <Text size={15} color={colors['grey-60']} textAlign="center">
      {text}
    </Text>
    {children}
  </SafeAreaView>
)

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcDesignSize(8),
    padding: calcDesignSize(32),
    backgroundColor: colors['primary-grey'],
  },
})
