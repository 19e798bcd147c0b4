const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.extraNodeModules = { ...config.resolver.extraNodeModules, '@': path.join(__dirname, 'src') }

config.transformer.asyncRequireModulePath = require.resolve('./plugins/importWithSharedCode')

// `npm run bench` builds another root module in place of the app's own.
const rootModule = process.env.APP_ROOT_MODULE
if (rootModule) {
  config.resolver.resolveRequest = (context, name, platform) =>
    name === '@/app/AppEntry'
      ? { type: 'sourceFile', filePath: path.resolve(__dirname, rootModule) }
      : context.resolveRequest(context, name, platform)
}

module.exports = config
