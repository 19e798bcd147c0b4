import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { useHomeStore } from '@/features/customer/home/homeStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { lastSelectedCardIndex } = LOCAL_STORAGE_KEYS.insecure

/**
 * In milliseconds. The selection is kept this long after the cards were spread, so that the card's panel can fade out.
 */
const DESELECT_DELAY = 900

const storedPosition = () => Number(secureStorage.get(lastSelectedCardIndex) ?? 0)

/** The position of the card that was selected last, or 0 if there is no card at that position any more. */
function rememberedCard(count: number) {
  const index = storedPosition()
  return Number.isInteger(index) && index >= 0 && index < count ? index : 0
}

const remember = (index: number) => secureStorage.set(lastSelectedCardIndex, String(index))

interface ShownStack {
  cards: readonly Pick<UserCard, 'id'>[]
  /** The position of the selected card, or of the one to select again after all cards were spread. */
  front: number
}

/** The stack after the list of cards has changed. Servers can list the same cards in another order each time. */
function follow({ cards: lastCards, front: lastFront }: ShownStack, cards: ShownStack['cards']): ShownStack {
  const position = cards.findIndex(({ id }) => id === lastCards[lastFront]?.id)
  const stored = rememberedCard(cards.length)
  // The order of a card moves the stored position to that card.
  const isOrdered = storedPosition() !== lastFront && !lastCards.some(({ id }) => id === cards[stored]?.id)
  return { cards, front: position >= 0 && !isOrdered ? position : stored }
}

/** The cards as the customer saw them last. The list unmounts whenever they open another tab. */
let shownCards: ShownStack['cards'] = []

/**
 * Which card of the stack is selected, or whether all cards are spread. During a refetch, a stored position beyond the
 * end of the list is kept: it may belong to a card that was just ordered.
 */
export function useCardStack(cards: ShownStack['cards'], isFetching: boolean) {
  const count = cards.length
  const [last, setLast] = useState<ShownStack>(() => ({
    cards: shownCards,
    front: rememberedCard(shownCards.length),
  }))
  const [isSpread, setSpread] = useState(false)
  const [isDeselected, setDeselected] = useState(false)

  // While the list is empty, it is usually still loading.
  const shown = last.cards === cards || count === 0 ? last : follow(last, cards)
  if (shown !== last) {
    setLast(shown)
    if (last.cards.length !== count) setSpread(false)
  }
  const { front } = shown
  useEffect(() => {
    if (cards.length > 0) shownCards = cards
  }, [cards])

  const keep = useEffectEvent((index: number) => {
    const mayBeOrdered = isFetching && storedPosition() >= count
    if (!mayBeOrdered) remember(index)
  })
  useEffect(() => {
    if (cards.length > 0) keep(front)
  }, [cards, front, isFetching])

  useEffect(() => {
    if (!isSpread) return
    const deselect = setTimeout(() => setDeselected(true), DESELECT_DELAY)
    return () => {
      clearTimeout(deselect)
      setDeselected(false)
    }
  }, [isSpread])

  // The header and the tab bar are dimmed together with the page, and a press on them brings the selected card back.
  // Other pages have the same header, so the dimming ends when this page loses the focus.
  useFocusEffect(
    useCallback(() => {
      if (!isSpread) return
      const { setOnBlurViewPress, setShowBlurView } = useHomeStore.getState()
      setOnBlurViewPress(() => setSpread(false))
      setShowBlurView(true)
      return () => {
        setShowBlurView(false)
        setOnBlurViewPress(() => {})
      }
    }, [isSpread]),
  )

  return {
    /** The position of the selected card. `spread` clears it only after `DESELECT_DELAY`. */
    selected: isSpread && isDeselected ? undefined : front,
    isSpread,
    select(index: number) {
      remember(index)
      setLast({ cards, front: index })
      setSpread(false)
    },
    restore: () => setSpread(false),
    spread: () => setSpread(true),
  }
}
