require('tsx/cjs');
const { readBuildSettings } = require('./config/settings');

const DOCUMENT_READER = [
  '@regulaforensics/react-native-document-reader-api',
  '@regulaforensics/react-native-document-reader-core-fullauthrfid',
];

// Without its licence the document reader can't start, and it weighs more than all the rest.
const unlinked = readBuildSettings().documentReaderLicenceFile ? [] : DOCUMENT_READER;

module.exports = {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [name, { platforms: { android: null, ios: null } }]),
  ),
};
