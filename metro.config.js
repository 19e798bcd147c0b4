const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.extraNodeModules = { ...config.resolver.extraNodeModules, '@': path.join(__dirname, 'src') }
module.exports = config
