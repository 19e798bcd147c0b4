import { ActionSheetIOS, Linking, Platform } from 'react-native'
import { MAIL_APPS, type MailApp } from './mailApps'

async function installedApps(): Promise<MailApp[]> {
  const isInstalled = await Promise.all(MAIL_APPS.map(({ address }) => Linking.canOpenURL(address)))
  return MAIL_APPS.filter((_, index) => isInstalled[index])
}

const choose = (apps: MailApp[]) =>
  new Promise<MailApp | undefined>(resolve =>
    ActionSheetIOS.showActionSheetWithOptions(
      {
        title: 'Open mail app',
        message: 'Which app would you like to open?',
        options: [...apps.map(({ name }) => name), 'Cancel'],
        cancelButtonIndex: apps.length,
      },
      index => resolve(apps[index]),
    ),
  )

async function openOnIos(): Promise<void> {
  const apps = await installedApps()
  if (apps.length === 0) throw new Error('No mail app is installed')
  const chosen = apps.length === 1 ? apps[0] : await choose(apps)
  if (chosen) await Linking.openURL(chosen.address)
}

async function openOnAndroid(): Promise<void> {
  const { startActivityAsync } = await import('expo-intent-launcher')
  await startActivityAsync('android.intent.action.MAIN', { category: 'android.intent.category.APP_EMAIL' })
}

/**
 * Opens the inbox of a mail app, never a new message. Rejects on an iPhone without a mail app. Errors on Android are
 * ignored.
 */
export const openMailApp = (): Promise<void> =>
  Platform.OS === 'ios' ? openOnIos() : openOnAndroid().catch(() => {})
