const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm'); // the browser's SQLite
config.resolver.blockList = [config.resolver.blockList, /\/(dist|android|ios|\.data|test-results)\/.*/].flat();
module.exports = config;
