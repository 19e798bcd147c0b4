import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors } from '@/ui/tokens'
import { styles } from './restrictions.styles'
import { RestrictionSheet } from './RestrictionSheet'
import { useFeatureRestriction } from './useFeatureRestriction'

export function FeatureRestriction() {
  const { headerTitle, mainButtonProps, list } = useFeatureRestriction()
  return (
    <RestrictionSheet mainButtonProps={mainButtonProps}>
      <Text size={28} weight="semi-bold" role="heading">
        {headerTitle}
      </Text>
      <BannerWithBackground
        image={getImageUrl('feature-restriction')}
        imageWidth={289}
        imageHeight={190}
        gradientColors={['#19185F', '#091638']}
        titleProps={{ title: ' ', size: 17, colors: colors['primary-white'] }}
        description="Coming Soon"
        descriptionColor={colors['primary-white']}
        customStyles={styles.banner}
        customImageStyles={styles.bannerPicture}
      />
      <ComponentContainer labelName="Available services" {...titleOnly}>
        {list.map(({ icon, ...texts }, index) => (
          <StepRow
            key={texts.title}
            {...texts}
            index={index}
            length={list.length}
            icon={<Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />}
          />
        ))}
      </ComponentContainer>
    </RestrictionSheet>
  )
}
