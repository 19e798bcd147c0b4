const { CodeGenerator, withMainActivity } = require('expo/config-plugins')

/**
 * Drops the old link when Android recreates the activity, for example after the user has changed the font size or the
 * language.
 */
const dropOldLink = `    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) setIntent(android.content.Intent())`

/**
 * If Android has ended the app, the next link or push message can arrive before React Native has started. `setIntent`
 * keeps a link until the app asks for it. A push message must go to the notification library here, because the library
 * would otherwise never receive it.
 */
const keepNewLink = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
    if (reactDelegate == null) {
      expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onNewIntent(intent)
    }
  }`

const insert = (contents, tag, newSrc, anchor, offset) =>
  CodeGenerator.mergeContents({ tag, src: contents, newSrc, anchor, offset, comment: '    //' }).contents

/**
 * Makes sure that a link or a push message opens only once. Android keeps it with the activity, and delivers it again
 * whenever it brings the activity back, for example when the user returns by "recent apps".
 */
module.exports = config =>
  withMainActivity(config, mod => {
    const { contents } = mod.modResults
    const withoutOld = insert(contents, 'without-old-links', dropOldLink, /super\.onCreate\(null\)/, 0)
    mod.modResults.contents = insert(withoutOld, 'with-new-links', keepNewLink, /class MainActivity : /, 1)
    return mod
  })
