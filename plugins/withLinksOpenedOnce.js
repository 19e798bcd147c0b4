const { CodeGenerator, withMainActivity } = require('expo/config-plugins')

/** Also the fonts' size or the language, once changed, have the system make the activity anew. */
const dropOld = `    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) setIntent(android.content.Intent())`

/**
 * When the system had ended the app, a link or a push message comes while the app is still being loaded. It asks for the
 * link later; of the message the library of notifications would never hear.
 */
const keepNew = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
    if (reactDelegate == null) {
      expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onNewIntent(intent)
    }
  }`

const insert = (contents, tag, newSrc, anchor, offset) =>
  CodeGenerator.mergeContents({ tag, src: contents, newSrc, anchor, offset, comment: '    //' }).contents

/**
 * A link or a push message opens once. Android keeps it with the activity and names it again whenever it brings the
 * activity back, as after a return by "recent apps".
 */
module.exports = config =>
  withMainActivity(config, mod => {
    const { contents } = mod.modResults
    const withoutOld = insert(contents, 'without-old-links', dropOld, /super\.onCreate\(null\)/, 0)
    mod.modResults.contents = insert(withoutOld, 'with-new-links', keepNew, /class MainActivity : /, 1)
    return mod
  })
