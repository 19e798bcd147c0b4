import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { lastSelectedCardIndex } = LOCAL_STORAGE_KEYS.insecure

/** The panel of the card that was selected goes before its card does. */
const FORGOTTEN_AFTER = 900

/** The card last selected, if there is one at that position, else the first one. */
function rememberedCard(count: number) {
  const index = Number(secureStorage.get(lastSelectedCardIndex) ?? 0)
  return Number.isInteger(index) && index >= 0 && index < count ? index : 0
}

const remember = (index: number) => secureStorage.set(lastSelectedCardIndex, String(index))

/**
 * Which card of the stack is selected, or whether all of them lie spread under each other. While the list is being
 * fetched again, a remembered card that it lacks may be one that was just ordered.
 */
export function useCardStack(count: number, isFetching: boolean) {
  const [known, setKnown] = useState(count)
  const [selected, setSelected] = useState<number | undefined>(() => rememberedCard(count))
  const [isSpread, setSpread] = useState(false)

  function show(index: number) {
    setSelected(index)
    setSpread(false)
  }
  // Positions mean other cards once one has come or gone.
  if (known !== count) {
    setKnown(count)
    show(rememberedCard(count))
  }

  const keep = useEffectEvent((index: number) => {
    const isAwaited = isFetching && Number(secureStorage.get(lastSelectedCardIndex)) >= count
    if (!isAwaited) remember(index)
  })
  useEffect(() => {
    if (count > 0 && selected !== undefined) keep(selected)
  }, [count, selected])

  useEffect(() => {
    if (!isSpread) return
    const forget = setTimeout(() => setSelected(undefined), FORGOTTEN_AFTER)
    return () => clearTimeout(forget)
  }, [isSpread])

  // Header and tab bar are dimmed with the page; a press on them brings the card back. Other pages have a header too.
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
    /** Stays for a moment after the cards were spread. */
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
