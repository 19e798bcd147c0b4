import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { CardsSheet } from '@/ui/modals/CardsSheet'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { AssetsQuotesComparison } from '@/ui/rows/AssetsQuotesComparison'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { calcDesignSize, colors } from '@/ui/tokens'

type Comparison = ComponentProps<typeof AssetsQuotesComparison>

interface VolatileWarningContentProps {
  headerTitle: string
  currentQuotes: Comparison['currentQuotes'] & { usdValueDiff?: string | number }
  selectedAssets: Comparison['selectedAssets']
}

/** Warns of losses in a volatile market. */
export const VolatileWarningContent = ({
  headerTitle,
  currentQuotes,
  selectedAssets,
}: VolatileWarningContentProps) => (
  <CardsSheet>
    <ComponentContainer labelName={headerTitle} {...titleOnly}>
      <Text size={17}>
        This trade is being performed on a small and volatile market, which means you can incur in losses
      </Text>
    </ComponentContainer>
    <ComponentContainer>
      <AssetsQuotesComparison selectedAssets={selectedAssets} currentQuotes={currentQuotes} />
    </ComponentContainer>
    <ComponentContainer customStyle={styles.loss}>
      <View style={styles.amount}>
        <Icon name="triangle-alert" size={calcDesignSize(24)} color={colors['red-50']} />
        <Text size={17} weight="semi-bold">{`$${currentQuotes.usdValueDiff ?? ''}`}</Text>
      </View>
      <Text size={15} color={colors['grey-60']}>
        In potential losses
      </Text>
    </ComponentContainer>
  </CardsSheet>
)

const styles = StyleSheet.create({
  loss: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
})
