import { useNotificationStore } from './notificationStore'
import { useNotificationCards } from './useNotificationCards'

/** The cards that the home shows now, with their press handlers. */
export function useInAppNotifications() {
  useNotificationCards()
  const stored = useNotificationStore.use.options()
  const actions = useNotificationStore.use.actions()

  return {
    options: stored
      .filter(({ isDismissed }) => !isDismissed)
      .map(option => ({ ...option, onPressAction: actions[option.label] })),
    markOptionAsDismissed: useNotificationStore.use.markOptionAsDismissed(),
    removeAllDismissibleOptions: useNotificationStore.use.removeAllDismissibleOptions(),
    isDropdownExpanded: useNotificationStore.use.isDropdownExpanded(),
    setDropdownExpanded: useNotificationStore.use.setDropdownExpanded(),
  }
}
