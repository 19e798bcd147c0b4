import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { PageLayout } from '@/ui/layout/PageLayout'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { Levels } from './Levels'
import { useAccountLimits } from './useAccountLimits'

export function AccountLimits() {
  const { isKycLoaded, levelTitle, levelImage, isAllowancesLoading, ...page } = useAccountLimits()
  const { top } = useSafeAreaInsets()
  return (
    <PageLayout
      headerTitle={page.headerTitle}
      scrollEnabled
      leftButtonProps={page.leftButtonProps}
      rightButtonProps={page.rightButtonProps}
    >
      {isKycLoaded ? (
        <BannerWithBackground
          image={levelImage}
          titleProps={{ title: 'KYC level', size: 17, colors: colors['blue-80'] }}
          description={levelTitle}
          customStyles={styles.banner}
        />
      ) : (
        <SkeletonPlaceholder styleProps={[styles.banner, styles.placeholder]} />
      )}
      {isAllowancesLoading || !isKycLoaded ? (
        <SkeletonPlaceholder styleProps={styles.placeholder} />
      ) : (
        <Levels
          changeLevel={page.changeLevel}
          checkReviewStatus={page.checkReviewStatus}
          allowances={page.allowances}
        />
      )}
      <View style={{ height: Math.max(top, calcDesignSize(16)) + calcDesignSize(24) }} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  banner: { marginTop: calcDesignSize(8), marginBottom: calcDesignSize(16) },
  placeholder: { width: '100%', height: calcDesignSize(150), borderRadius: calcDesignSize(20) },
})
