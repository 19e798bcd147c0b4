import type { ReactNode } from 'react'

/** The properties of both kinds of recipient rows. */
export interface RecipientRowProps {
  showBottomBorder?: boolean
  onPress?: () => void
  showArrow?: boolean
  applyRightPaddingToArrow?: boolean
  disabled?: boolean
  rightChild?: ReactNode
  loading?: boolean
}
