const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/**
 * Up to Android 10, another app can give its page the task affinity of ours. Android then shows that page when the user
 * opens our app, and it can ask for the PIN. No page can join an activity with an empty task affinity.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults).$['android:taskAffinity'] = ''
    return mod
  })
