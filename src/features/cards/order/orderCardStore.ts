import { create } from 'zustand'
import { CARD_TYPE } from '@/features/customer/cards/cardModel'
import { createSelectors } from '@/services/store/createSelectors'

interface OrderCardState {
  selectedCardType: `${CARD_TYPE}`
  isPlasticCardInDarkMode: boolean
  /** One was ordered or linked, or may have been: the list of cards takes a moment to have it. */
  isCardAwaited: boolean
  setSelectedCardType: (type: `${CARD_TYPE}`) => void
  togglePlasticCardTheme: () => void
}

/** What was looked at last shows again when the order page is opened anew. */
export const useOrderCardStore = createSelectors(
  create<OrderCardState>(set => ({
    selectedCardType: CARD_TYPE.VIRTUAL,
    isPlasticCardInDarkMode: false,
    isCardAwaited: false,
    setSelectedCardType: selectedCardType => set({ selectedCardType }),
    togglePlasticCardTheme: () =>
      set(({ isPlasticCardInDarkMode }) => ({ isPlasticCardInDarkMode: !isPlasticCardInDarkMode })),
  })),
)

/** The whole page follows the design of the card it shows. */
export function useShowDarkUI() {
  const type = useOrderCardStore.use.selectedCardType()
  const isPlasticCardInDarkMode = useOrderCardStore.use.isPlasticCardInDarkMode()
  return {
    showDarkUI: type === CARD_TYPE.METAL || (type === CARD_TYPE.PLASTIC && isPlasticCardInDarkMode),
  }
}
