import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { ColorKey } from '@/ui/tokens'

export interface InAppNotificationOption {
  /** Two cards never share one. */
  label: string
  subtitle: string
  icon: { url: string; backgroundColor: ColorKey; tintColor?: ColorKey }
  dismissible: boolean
  isDismissed?: boolean
}

interface NotificationState {
  /** The cards of the home, in the order in which they lie. */
  options: InAppNotificationOption[]
  /** The stack of cards is spread out. */
  isDropdownExpanded: boolean
  /** What a press on each card does, by its label; known once the cards were built in this run. */
  actions: Record<string, () => void>
  setActions: (actions: Record<string, () => void>) => void
  /** Replaces the cards; one that stays keeps whether it was dismissed. */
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
