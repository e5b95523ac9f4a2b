const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm'); // the browser's SQLite
// The app reads and prints documents. All else that this package brings is for servers.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'graphql' ? 'graphql/language' : name, platform);
// A module runs when it is first used: most of what the libraries bring never is on the way to the first screen.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });
// A build's settings are written into the code: what is kept of one build is of no use to another with other settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());
// Made by builds and tests: Metro would watch and search them.
const made = ['dist', 'android', 'ios', '.data', 'test-results'].map((name) => path.join(__dirname, name) + path.sep);
const escape = (text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
config.resolver.blockList = [config.resolver.blockList, new RegExp(`^(${made.map(escape).join('|')})`)].flat();
module.exports = config;
