import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { lastSelectedCardIndex } = LOCAL_STORAGE_KEYS.insecure

/**
 * In milliseconds. The selection is kept this long after the cards were spread, so that the card's panel can fade out.
 */
const DESELECT_DELAY = 900

/** The position of the card that was selected last, or 0 if there is no card at that position any more. */
function rememberedCard(count: number) {
  const index = Number(secureStorage.get(lastSelectedCardIndex) ?? 0)
  return Number.isInteger(index) && index >= 0 && index < count ? index : 0
}

const remember = (index: number) => secureStorage.set(lastSelectedCardIndex, String(index))

/**
 * Which card of the stack is selected, or whether all cards are spread. During a refetch, a stored position beyond the
 * end of the list is kept: it may belong to a card that was just ordered.
 */
export function useCardStack(count: number, isFetching: boolean) {
  const [lastCount, setLastCount] = useState(count)
  const [selected, setSelected] = useState<number | undefined>(() => rememberedCard(count))
  const [isSpread, setSpread] = useState(false)

  function show(index: number) {
    setSelected(index)
    setSpread(false)
  }
  // After a card was added or removed, the same position can mean another card.
  if (lastCount !== count) {
    setLastCount(count)
    show(rememberedCard(count))
  }

  const keep = useEffectEvent((index: number) => {
    const mayBeOrdered = isFetching && Number(secureStorage.get(lastSelectedCardIndex)) >= count
    if (!mayBeOrdered) remember(index)
  })
  useEffect(() => {
    if (count > 0 && selected !== undefined) keep(selected)
  }, [count, selected, isFetching])

  useEffect(() => {
    if (!isSpread) return
    const deselect = setTimeout(() => setSelected(undefined), DESELECT_DELAY)
    return () => clearTimeout(deselect)
  }, [isSpread])

  // The header and the tab bar are dimmed together with the page, and a press on them brings the selected card back.
  // Other pages have the same header, so the dimming ends when this page loses the focus.
  useFocusEffect(
    useCallback(() => {
      if (!isSpread) return
      const { setOnBlurViewPress, setShowBlurView } = useHomeStore.getState()
      setOnBlurViewPress(() => {
        setSelected(rememberedCard(count))
        setSpread(false)
      })
      setShowBlurView(true)
      return () => {
        setShowBlurView(false)
        setOnBlurViewPress(() => {})
      }
    }, [isSpread, count]),
  )

  return {
    /** The position of the selected card. `spread` clears it only after `DESELECT_DELAY`. */
    selected,
    isSpread,
    select(index: number) {
      remember(index)
      show(index)
    },
    restore: () => show(rememberedCard(count)),
    spread: () => setSpread(true),
  }
}
