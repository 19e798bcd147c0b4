const { withAppDelegate, withMainActivity } = require('expo/config-plugins')

/** Generated hosts start a component called "main"; ours is registered as "zorviApp". */
const rename = place => config => {
  const { contents } = config.modResults
  if (!contents.includes(`${place}"main"`)) throw new Error(`The generated host has no ${place}"main"`)
  config.modResults.contents = contents.replace(`${place}"main"`, `${place}"zorviApp"`)
  return config
}

module.exports = config =>
  withMainActivity(
    withAppDelegate(config, rename('withModuleName: ')),
    rename('getMainComponentName(): String = '),
  )
