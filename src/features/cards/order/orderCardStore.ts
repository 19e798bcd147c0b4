import { create } from 'zustand'
import { CARD_TYPE } from '@/features/customer/cards/cardModel'
import { createSelectors } from '@/services/store/createSelectors'

interface OrderCardState {
  selectedCardType: `${CARD_TYPE}`
  isPlasticCardInDarkMode: boolean
  /** A card was ordered or linked, or may have been. It takes a moment to appear in the list of cards. */
  isCardPending: boolean
  setSelectedCardType: (type: `${CARD_TYPE}`) => void
  togglePlasticCardTheme: () => void
}

/** Keeps the selected card type and design while the order page is closed. */
export const useOrderCardStore = createSelectors(
  create<OrderCardState>(set => ({
    selectedCardType: CARD_TYPE.VIRTUAL,
    isPlasticCardInDarkMode: false,
    isCardPending: false,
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
