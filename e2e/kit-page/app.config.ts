// Lets Expo load the TypeScript file named below.
import 'tsx/cjs';
import { readBuildSettings } from '../../config/settings';

export default {
  name: 'Dolvenik kit',
  slug: 'dolvenik-kit',
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { settings: readBuildSettings() },
};
