import { device } from '@/platform/device'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { goBack } from '@/services/navigation/navigate'
import { useAppUpdateStore } from '@/services/updates/appUpdateStore'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { IconName } from '@/ui/primitives/Icon'

interface Reason {
  icon: IconName
  title: string
  desc: string
}

const security: Reason = {
  icon: 'shield-check',
  title: 'Security is our #1 priority',
  desc: 'This updates includes critical security updates that keep all of us safe',
}

const reasons: Reason[] = [
  {
    icon: 'bug',
    title: 'You may experience errors',
    desc: 'Certain system updates break compatibility with older app versions',
  },
  {
    icon: 'rocket',
    title: 'No access to the latest features',
    desc: 'Some of the coolest releases are only available on the latest update',
  },
]

const openStore = () =>
  void links.open(device.os === 'ios' ? settings.IOS_STORE_PAGE : settings.ANDROID_STORE_PAGE).catch(() => {})

const updateButton: PageLayoutButtonProps = {
  text: 'Update app',
  type: 'primary',
  rightIcon: buttonIcon('external-link'),
  onPress: openStore,
}

/** The texts and buttons of the update offer. The user can skip a recommended update, but not a required one. */
export function useAppUpdate() {
  const { forceUpdate } = useAppUpdateStore.use.isAppUpdateAvailable()
  const setIsAppUpdateAvailable = useAppUpdateStore.use.setIsAppUpdateAvailable()

  function hideModal() {
    setIsAppUpdateAvailable({ shouldShowModal: false })
    goBack()
  }

  if (forceUpdate) {
    return {
      headerMessage: 'App update required',
      subMessage: 'This is mandatory to continue using the app',
      list: [security, ...reasons],
      mainButtonProps: updateButton,
      hideCloseButton: true,
      onClosePress: hideModal,
    }
  }

  const leftButtonProps: PageLayoutButtonProps = {
    text: 'Skip',
    buttonCustomType: 'secondary',
    buttonCustomStyle: { width: '34%' },
    onPress: hideModal,
  }
  const rightButtonProps: PageLayoutButtonProps = {
    ...updateButton,
    buttonCustomStyle: { width: '63%' },
    onPress: () => {
      openStore()
      hideModal()
    },
  }
  return {
    headerMessage: 'App update recommended',
    subMessage: 'Not urgent but it will ensure everything runs smoothly',
    list: reasons,
    leftButtonProps,
    rightButtonProps,
    hideCloseButton: false,
    onClosePress: hideModal,
  }
}
