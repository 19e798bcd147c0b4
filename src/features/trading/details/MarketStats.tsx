import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CollapsableContainer } from '@/ui/animated/CollapsableContainer'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'

export interface MarketStat {
  icon: IconName
  title: string
  value: string
  description: string
}

/** The asset's market figures. "More" shows an explanation of each. */
export function MarketStats({ marketStatsList }: { marketStatsList: readonly MarketStat[] }) {
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <ComponentContainer
      labelName="Market Stats"
      rightButtonLabel={isExpanded ? 'Less' : 'More'}
      onPressRightButton={() => setIsExpanded(!isExpanded)}
      containerCustomStyle={styles.heading}
    >
      <View style={styles.rows}>
        {marketStatsList.map(stat => (
          <RowItem key={stat.title} {...stat} isExpanded={isExpanded} />
        ))}
      </View>
    </ComponentContainer>
  )
}

const RowItem = ({ icon, title, value, description, isExpanded }: MarketStat & { isExpanded: boolean }) => (
  <View>
    <View style={styles.line}>
      <Icon name={icon} size={calcDesignSize(20)} />
      <Text size={17} weight="semi-bold" style={styles.title}>
        {title}
      </Text>
      <Text size={17} testID={`${title}-value`}>
        {value}
      </Text>
    </View>
    <CollapsableContainer expanded={isExpanded}>
      <Text size={15} color={colors['grey-60']} style={styles.description}>
        {description}
      </Text>
    </CollapsableContainer>
  </View>
)

const styles = StyleSheet.create({
  heading: { marginTop: calcDesignSize(24) },
  rows: { gap: calcDesignSize(20) },
  line: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  title: { flex: 1 },
  description: { marginTop: calcDesignSize(4) },
})
