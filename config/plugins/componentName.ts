import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins';

/** Puts a component's name where a generated file names the one that it starts. */
export function nameComponent(file: string, place: RegExp, name: string) {
  if (!place.test(file)) {
    throw new Error(`The generated project no longer names its component as in ${place}`);
  }
  return file.replace(place, `$1"${name}"`);
}

/** The generated projects start a component named "main"; the app registers its own name. */
export const withComponentName: ConfigPlugin<string> = (config, name) =>
  withAppDelegate(
    withMainActivity(config, (activity) => {
      const { modResults } = activity;
      const place = /(getMainComponentName\(\): String = )"\w+"/;
      modResults.contents = nameComponent(modResults.contents, place, name);
      return activity;
    }),
    (delegate) => {
      const { modResults } = delegate;
      modResults.contents = nameComponent(modResults.contents, /(withModuleName: )"\w+"/, name);
      return delegate;
    },
  );
