import { type TurboModule, TurboModuleRegistry } from 'react-native';

/**
 * A vendor's native module under its fixed name. Looked up when it is first needed, so that a build
 * without it runs all the same until then.
 */
export function nativeModule<Module>(name: string): Module & TurboModule {
  const module = TurboModuleRegistry.get<Module & TurboModule>(name);
  if (!module) throw new Error(`This build lacks the native module ${name}`);
  return module;
}
