import type { ReactNode } from 'react'

/** What both kinds of recipient rows take. */
export interface RecipientRowProps {
  showBottomBorder?: boolean
  onPress?: () => void
  showArrow?: boolean
  applyRightPaddingToArrow?: boolean
  disabled?: boolean
  rightChild?: ReactNode
  loading?: boolean
}
