import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Slider } from '@/platform/slider'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { percentOf, shareOf } from './vaultAmount'

/** In milliseconds. Debounces the slider, so that only the last position of a quick drag counts. */
const DEBOUNCE = 50

interface AmountSliderProps {
  amount: string
  balance: string
  isStable: boolean
  /**
   * False until the vault's assets have loaded. The slider is disabled until then: a share of the balance could be an
   * amount of the wrong asset.
   */
  areAssetsLoaded: boolean
  /** `isAll` is true at the end of the slider, which stands for the whole balance. */
  onChange: (amount: string, isAll: boolean) => void
}

/** Chooses the amount as a share of the balance. */
export function AmountSlider({ amount, balance, isStable, areAssetsLoaded, onChange }: AmountSliderProps) {
  const percent = percentOf(amount, balance)
  const [dragged, setDragged] = useState<number | null>(null)

  const apply = useEffectEvent((position: number) => {
    onChange(shareOf(balance, position, isStable), position === 100)
    setDragged(null)
  })
  useEffect(() => {
    if (dragged === null) return
    const timer = setTimeout(() => apply(dragged), DEBOUNCE)
    return () => clearTimeout(timer)
  }, [dragged])

  return (
    <View>
      <View style={styles.labels}>
        <Text size={15} color={colors['grey-60']} testID="amount-percent">
          {`${Math.round(percent)}%`}
        </Text>
        <Text size={15} color={colors['grey-60']}>
          Max
        </Text>
      </View>
      <Slider
        value={dragged ?? percent}
        minimum={0}
        maximum={100}
        step={5}
        disabled={!areAssetsLoaded || !(Number(balance) > 0)}
        onChange={setDragged}
        color={colors['blue-50']}
        aria-label="Share of the balance"
        testID="amount-slider"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: calcDesignSize(4) },
})
