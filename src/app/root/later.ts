import type { ComponentType } from 'react';
import { separateScript } from '@/components/page/loadable';
import type { laterScreens } from './laterScreens';

const script = separateScript(() => import('./laterScreens').then((file) => file.laterScreens));

/** A component from the script with all later screens. */
export const later = <Props extends object>(name: keyof typeof laterScreens) =>
  script.component((screens) => screens[name]() as ComponentType<Props>);

/** Loads the later screens ahead of need: whoever loses the connection then can still go on. */
export const loadLaterScreens = script.load;

export const laterScreensLoaded = script.loaded;
