/** What the installed app and its phone say of themselves. */
export interface Device {
  /** The phone's unique id; the same for the life of the installation. */
  id(): Promise<string>;
  /** The build number of the installed app. */
  buildNumber: string;
  /** The locale identifier, such as "ru_RU". */
  locale: string;
}

export declare const device: Device;
