import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { calcDesignSize } from '@/ui/tokens'

interface RestrictionSheetProps {
  mainButtonProps: PageLayoutButtonProps
  hideCloseButton?: boolean
  children: ReactNode
}

/** The modal page that tells the customer what they can't use. */
export const RestrictionSheet = ({ mainButtonProps, hideCloseButton, children }: RestrictionSheetProps) => (
  <PageLayout
    modalProps={{ headerTitle: '', hideCloseButton }}
    scrollEnabled
    mainButtonProps={mainButtonProps}
    hideFooterBackground
  >
    {children}
    <View style={styles.underButton} />
  </PageLayout>
)

const styles = StyleSheet.create({ underButton: { height: calcDesignSize(52) } })
