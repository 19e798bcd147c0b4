import { create } from 'zustand'
import { CARD_TYPE } from '@/features/customer/cards/cardModel'
import { createSelectors } from '@/services/store/createSelectors'

interface OrderCardState {
  selectedCardType: `${CARD_TYPE}`
  isPlasticCardInDarkMode: boolean
  /** A card was ordered or linked, or may have been. It takes a moment to appear in the list of cards. */
  isCardPending: boolean
  /**
   * The type of a card that was certainly ordered or linked, until the list of cards has a card. That can take minutes,
   * in which the customer must not be led to order another one.
   */
  confirmedCardType: `${CARD_TYPE}` | null
  setSelectedCardType: (type: `${CARD_TYPE}`) => void
  togglePlasticCardTheme: () => void
}

/** Keeps the selected card type and design while the order page is closed. */
export const useOrderCardStore = createSelectors(
  create<OrderCardState>(set => ({
    selectedCardType: CARD_TYPE.VIRTUAL,
    isPlasticCardInDarkMode: false,
    isCardPending: false,
    confirmedCardType: null,
    setSelectedCardType: selectedCardType => set({ selectedCardType }),
    togglePlasticCardTheme: () =>
      set(({ isPlasticCardInDarkMode }) => ({ isPlasticCardInDarkMode: !isPlasticCardInDarkMode })),
  })),
)

/** The whole order page is dark when the card on it is dark. */
export function useShowDarkUI() {
  const type = useOrderCardStore.use.selectedCardType()
  const isPlasticCardInDarkMode = useOrderCardStore.use.isPlasticCardInDarkMode()
  return {
    showDarkUI: type === CARD_TYPE.METAL || (type === CARD_TYPE.PLASTIC && isPlasticCardInDarkMode),
  }
}
