import { Image } from 'expo-image'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useImageAspectRatio } from '@/ui/images/useImageAspectRatio'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors } from '@/ui/tokens'
import { styles } from './restrictions.styles'
import { RestrictionSheet } from './RestrictionSheet'
import { usePasscodeRestriction } from './usePasscodeRestriction'

const picture = getImageUrl('PasscodeRequired')

/**
 * The customer can't leave this page, because a phone without a screen lock can't store the wallet's key. The page has
 * a close button only if a link opened it.
 */
export function PasscodeRestriction() {
  const { headerMessage, subMessage, question, list, mainButtonProps } = usePasscodeRestriction()
  const { routeName } = useRouteParams()
  const aspectRatio = useImageAspectRatio(picture)
  return (
    <RestrictionSheet mainButtonProps={mainButtonProps} hideCloseButton={!routeName}>
      <Text size={28} weight="semi-bold" textAlign="center" role="heading" style={styles.passcodeTitle}>
        {headerMessage}
      </Text>
      <Image source={{ uri: picture }} style={[styles.wide, { aspectRatio }]} alt="" />
      <ComponentContainer customStyle={styles.reasons}>
        <Text size={17} color={colors['grey-60']}>
          {subMessage}
        </Text>
      </ComponentContainer>
      <ComponentContainer>
        <Text size={17} color={colors['grey-60']} style={styles.reasons}>
          {question}
        </Text>
        {list.map((row, index) => (
          <StepRow
            key={row.title}
            {...row}
            index={index}
            length={list.length}
            icon={<Icon name="shield-check" size={calcDesignSize(24)} color={colors['blue-50']} />}
          />
        ))}
      </ComponentContainer>
    </RestrictionSheet>
  )
}
