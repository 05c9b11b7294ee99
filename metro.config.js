const { createHash } = require('node:crypto')

const { getDefaultConfig } = require('expo/metro-config')

const { extra } = require('./app.config.js')

const config = getDefaultConfig(__dirname)

// The browser version carries the build keys inside a transformed module; without them in its version, the
// cache would hand the keys of an earlier build on.
config.cacheVersion = createHash('sha256').update(JSON.stringify(extra)).digest('hex')

// Modules load when they are first used, so that start-up pays only for what the first screen needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

module.exports = config
