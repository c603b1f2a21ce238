import { type ConfigPlugin, withPodfile, withSettingsGradle } from 'expo/config-plugins';

/** Where the generated projects tell Expo to link its modules, with what an earlier time has added. */
const PLACES = {
  gradle: /^(expoAutolinking\.searchPaths = .*\n)?(?=expoAutolinking\.useExpoModules\(\))/m,
  podfile: /(?<=^ *use_expo_modules!)(\(searchPaths: .*\))?$/m,
};

const ADDED = {
  gradle: "expoAutolinking.searchPaths = [new File(rootDir, '../modules/by-settings').path]\n",
  podfile: "(searchPaths: [File.join(__dir__, '../modules/by-settings')])",
};

/** Expo's own search ends right under `modules/`: what lies deeper is linked only where it is named. */
export function linkSupportChat(file: string, kind: keyof typeof PLACES, isLinked: boolean) {
  if (isLinked && !PLACES[kind].test(file)) {
    throw new Error(`The generated project no longer links Expo's modules as in ${PLACES[kind]}`);
  }
  return file.replace(PLACES[kind], isLinked ? ADDED[kind] : '');
}

/** The vendor's chat serves the vendor's accounts only; the local help desk has a client of its own. */
export const withSupportChat: ConfigPlugin<boolean> = (config, isLinked) =>
  withPodfile(
    withSettingsGradle(config, (project) => {
      const { modResults } = project;
      modResults.contents = linkSupportChat(modResults.contents, 'gradle', isLinked);
      return project;
    }),
    (project) => {
      const { modResults } = project;
      modResults.contents = linkSupportChat(modResults.contents, 'podfile', isLinked);
      return project;
    },
  );
