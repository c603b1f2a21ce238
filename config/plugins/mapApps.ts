import { type ConfigPlugin, withAndroidManifest, withInfoPlist } from 'expo/config-plugins';
import { MAP_APPS } from '../../src/platform/mapApps/mapLinks';

const SCHEMES = MAP_APPS.flatMap(({ scheme }) => scheme ?? []);

/** A phone tells whether another app is installed only to those who named it beforehand. */
export const withMapAppQueries: ConfigPlugin = (config) => {
  const forIos = withInfoPlist(config, (project) => {
    const named = project.modResults.LSApplicationQueriesSchemes ?? [];
    project.modResults.LSApplicationQueriesSchemes = [...new Set([...named, ...SCHEMES])];
    return project;
  });
  return withAndroidManifest(forIos, (project) => {
    const { manifest } = project.modResults;
    const [queries = {}, ...others] = manifest.queries ?? [];
    const intent = queries.intent ?? [];
    const isNamed = (scheme: string) =>
      intent.some(({ data }) => data?.[0]?.$['android:scheme'] === scheme);
    const added = SCHEMES.filter((scheme) => !isNamed(scheme)).map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...intent, ...added] }, ...others];
    return project;
  });
};
