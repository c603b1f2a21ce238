import { readBuildSettings } from '../../config/settings';
import { memory } from './world';

/** The settings of the build that this back end serves: secrets that both sides have to know. */
export const buildSettings = memory(() => readBuildSettings());
