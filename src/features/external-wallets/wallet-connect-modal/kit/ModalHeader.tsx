import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize, space } from '@/ui/tokens'
import { RouterCtrl } from '../controllers/RouterCtrl'
import { SvgBackward } from './icons'
import { Text } from './Text'
import { useTheme } from './theme'
import { Touchable } from './Touchable'

interface ModalHeaderProps {
  title?: string
  actionIcon?: ReactNode
  /** Tells screen readers what the action does. */
  actionLabel?: string
  onActionPress?: () => void
  /** Disables the back button too. */
  actionDisabled?: boolean
  /** Separates the header from the content that scrolls below it. */
  shadow?: boolean
  children?: ReactNode
}

/** The header of a view of the modal: a back button, a title, and at most one action. */
export function ModalHeader(props: ModalHeaderProps) {
  const { title, actionIcon, actionLabel, onActionPress, actionDisabled, shadow, children } = props
  const theme = useTheme()
  const canGoBack = RouterCtrl.useSnapshot().history.length > 1
  const control = { style: styles.slot, hitSlop: calcDesignSize(10), disabled: actionDisabled }
  const raised = shadow && { boxShadow: `0px 6px 6px ${theme.background1}`, zIndex: 1 }

  return (
    <View style={[styles.header, { backgroundColor: theme.background1 }, raised]}>
      {canGoBack ? (
        <Touchable {...control} aria-label="Back" onPress={RouterCtrl.goBack}>
          <SvgBackward fill={theme.accent} />
        </Touchable>
      ) : (
        <View style={styles.slot} />
      )}
      <View style={styles.middle}>
        {children}
        {title ? (
          <Text size={20} weight="semi-bold" numberOfLines={1}>
            {title}
          </Text>
        ) : null}
      </View>
      {actionIcon && onActionPress ? (
        <Touchable {...control} aria-label={actionLabel} onPress={onActionPress}>
          {actionIcon}
        </Touchable>
      ) : (
        <View style={styles.slot} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: calcDesignSize(56),
    paddingHorizontal: space('spacing_16'),
  },
  slot: {
    width: calcDesignSize(24),
    height: calcDesignSize(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: { flexDirection: 'row', alignItems: 'center' },
})
