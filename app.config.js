const { join } = require('node:path')

// The configuration itself is typed; tsx lets the build tools, which read plain JavaScript only, load it.
const { register } = require('tsx/cjs/api')

if (!process.env.ENV_NAME) process.loadEnvFile(join(__dirname, 'development.env'))

const unregister = register()
module.exports = require('./scripts/appConfig.ts').default
unregister()
