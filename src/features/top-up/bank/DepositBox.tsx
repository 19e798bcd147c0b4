import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DepositNotes, type DepositNote } from '@/features/external-wallets/paying/DepositNotes'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface DepositBoxProps {
  rows: readonly ContainerListRow[]
  /** Below the rows, on the same card. */
  footer?: ReactNode
  notes: readonly DepositNote[]
}

/** The bank account to transfer to, and notes about it. Each row can be copied. */
export const DepositBox = ({ rows, footer, notes }: DepositBoxProps) => (
  <View style={styles.box}>
    <ComponentContainerList
      list={rows}
      copyEnabled
      footerChild={footer && <View style={styles.footer}>{footer}</View>}
    />
    <DepositNotes notes={notes} />
  </View>
)

export const depositSkeleton = {
  width: '100%',
  height: calcDesignSize(400),
  borderRadius: calcDesignSize(20),
} as const

const styles = StyleSheet.create({
  box: {
    gap: space('spacing_16'),
    padding: space('spacing_8'),
    paddingBottom: space('spacing_16'),
    borderRadius: calcDesignSize(24),
    backgroundColor: colors['grey-20'],
  },
  footer: { marginTop: space('spacing_20') },
})
