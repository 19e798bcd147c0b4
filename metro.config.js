const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.extraNodeModules = { ...config.resolver.extraNodeModules, '@': path.join(__dirname, 'src') }

// In a browser a module runs when something of it is used, not when it is imported: the first page needs half of them.
const { getTransformOptions } = config.transformer
config.transformer.getTransformOptions = async (entries, options, ...rest) => {
  const { transform, ...others } = await getTransformOptions(entries, options, ...rest)
  return { ...others, transform: { ...transform, inlineRequires: options.platform === 'web' } }
}

config.transformer.asyncRequireModulePath = require.resolve('./plugins/importWithSharedCode')

// `npm run bench` builds another root module in place of the app's own.
const rootModule = process.env.APP_ROOT_MODULE

// Throws when the list library no longer has the module that `measureListLayout` builds on and replaces.
const libraryMeasurements = require.resolve('@shopify/flash-list/dist/recyclerview/utils/measureLayout.web')
const listMeasurements = require.resolve('./plugins/measureListLayout')

config.resolver.resolveRequest = (context, name, platform) => {
  if (rootModule && name === '@/app/AppEntry') {
    return { type: 'sourceFile', filePath: path.resolve(__dirname, rootModule) }
  }
  // The store that pairing would use by itself. It gets the app's own, and this one needs a library on phones.
  if (name === '@walletconnect/keyvaluestorage') return { type: 'empty' }
  const module = context.resolveRequest(context, name, platform)
  return module.filePath === libraryMeasurements && context.originModulePath !== listMeasurements
    ? { ...module, filePath: listMeasurements }
    : module
}

module.exports = config
