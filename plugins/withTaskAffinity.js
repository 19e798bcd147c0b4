const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/**
 * Up to Android 10, another app can give one of its activities the same task affinity as this app. Android then shows
 * that activity when the user opens this app, and it can ask for the PIN. No other activity can join one with an empty
 * task affinity.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults).$['android:taskAffinity'] = ''
    return mod
  })
