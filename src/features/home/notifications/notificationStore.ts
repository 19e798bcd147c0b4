import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { ColorKey } from '@/ui/tokens'

export interface InAppNotificationOption {
  /** Unique, because it identifies the card. */
  label: string
  subtitle: string
  icon: { url: string; backgroundColor: ColorKey; tintColor?: ColorKey }
  dismissible: boolean
  isDismissed?: boolean
}

interface NotificationState {
  /** The cards of the home, from the top of the stack to the bottom. */
  options: InAppNotificationOption[]
  /** Whether the stack of cards is expanded. */
  isDropdownExpanded: boolean
  /** Maps the label of each card to its press handler. Functions can't be stored, so this is empty after a start. */
  actions: Record<string, () => void>
  setActions: (actions: Record<string, () => void>) => void
  /** Replaces the cards. A dismissed card that is in the new list too stays dismissed. */
  updateOptions: (options: InAppNotificationOption[]) => void
  markOptionAsDismissed: (label: string) => void
  removeAllDismissibleOptions: () => void
  resetOptions: () => void
  setDropdownExpanded: (isDropdownExpanded: boolean) => void
}

const dismissed = (option: InAppNotificationOption) =>
  option.dismissible ? { ...option, isDismissed: true } : option

export const useNotificationStore = createPersistedStore<NotificationState>()(
  'notification-storage',
  (set, get) => ({
    options: [],
    isDropdownExpanded: false,
    actions: {},
    setActions: actions => set({ actions }),
    updateOptions: options => {
      const wasDismissed = (label: string) =>
        get().options.some(option => option.label === label && option.isDismissed)
      set({ options: options.map(option => ({ ...option, isDismissed: wasDismissed(option.label) })) })
    },
    markOptionAsDismissed: label =>
      set({ options: get().options.map(option => (option.label === label ? dismissed(option) : option)) }),
    removeAllDismissibleOptions: () => set({ options: get().options.map(dismissed) }),
    resetOptions: () => set({ options: [] }),
    setDropdownExpanded: isDropdownExpanded => set({ isDropdownExpanded }),
  }),
  { partialize: ({ options }) => ({ options }) },
)
