import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useKycExplanation, type KycChecklistItem } from './useKycExplanation'
import { useKycFlow } from './useKycFlow'

export function KycExplanation() {
  const { headerTitle, leftButtonProps, rightButtonProps, list } = useKycExplanation({ flow: useKycFlow() })
  return (
    <PageLayout
      headerTitle={headerTitle}
      scrollEnabled
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
    >
      <View style={styles.body}>
        <Image source={{ uri: getImageUrl('kyc-not-verfied') }} width={266} height={266} />
        <Text size={20} weight="semi-bold" textAlign="center">
          We need to verify your identity before you can continue
        </Text>
        <Text size={17} textAlign="center" color={colors['grey-70']}>
          The process is quite simple and takes usually less than 1 min
        </Text>
      </View>
      <ComponentContainer customStyle={styles.checklist}>
        {list.map(item => (
          <ChecklistRow key={item.title} {...item} />
        ))}
      </ComponentContainer>
    </PageLayout>
  )
}

const ChecklistRow = ({ icon, title, desc, isCompleted }: KycChecklistItem) => (
  <View style={[styles.row, isCompleted && styles.completed]}>
    <Icon name={isCompleted ? 'check' : icon} size={calcDesignSize(24)} color={colors['blue-50']} />
    <View style={styles.texts}>
      <Text size={17} weight="semi-bold">
        {title}
      </Text>
      {!isCompleted && (
        <Text size={15} color={colors['grey-60']}>
          {desc}
        </Text>
      )}
    </View>
  </View>
)

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: calcDesignSize(8), paddingHorizontal: calcDesignSize(16) },
  checklist: { gap: calcDesignSize(16), marginTop: calcDesignSize(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(12) },
  completed: { opacity: 0.2 },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
