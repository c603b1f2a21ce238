import { CONFIG_TYPES } from '@/app/config/environment';
import { settings } from '@/app/config/settings';
import { getConfig } from '@/app/store/activeConfig';
import { device } from '@/platform/device';
import type { IdentityServerSettings } from '@/platform/identityClient';

/** The identity server's settings, and the addresses of the workforce-management system. */
export interface WfmOidcConfig extends IdentityServerSettings {
  host: string;
  authHost: string;
}

/** The scheme under which the system hands addresses to this app. */
const APP = 'dolvenik';

export const redirectUrl = `${APP}:/callback`;
export const postLogoutRedirectUrl = `${APP}:/signout-callback-oidc`;

const wfmProdConfig = { host: settings.workforceHostProd, authHost: settings.identityHostProd };
const wfmStageConfig = { host: settings.workforceHostStage, authHost: settings.identityHostStage };
const wfmDevConfig = { host: settings.workforceHostDev, authHost: settings.identityHostDev };

/** There are fewer of these systems than seller back ends. */
const configs = {
  [CONFIG_TYPES.PROD]: wfmProdConfig,
  [CONFIG_TYPES.STAGE]: wfmStageConfig,
  [CONFIG_TYPES.TEST]: wfmDevConfig,
  [CONFIG_TYPES.DEV]: wfmDevConfig,
  [CONFIG_TYPES.CANARY]: wfmProdConfig,
};

/** The settings of the active environment, as a refresh and a sign-out need them. */
export async function getCurrenWfmConfig(): Promise<WfmOidcConfig> {
  const { host, authHost } = configs[getConfig().configType];
  return {
    host,
    authHost,
    clientId: 'dolvenik_mobile',
    clientSecret: settings.identityClientSecret,
    redirectUrl,
    scopes: ['profile', 'openid', 'offline_access', 'dolvenik'],
    additionalParameters: { acr_values: `deviceId:${await device.id()}` },
    serviceConfiguration: {
      authorizationEndpoint: `${authHost}/connect/authorize`,
      tokenEndpoint: `${authHost}/connect/token`,
      endSessionEndpoint: `${authHost}/connect/endsession`,
    },
  };
}

/** The settings for a sign-in by hand; the hint fills in whose it is. */
export async function getWfmAuthConfig(login_hint?: string): Promise<WfmOidcConfig> {
  const config = await getCurrenWfmConfig();
  return {
    ...config,
    scopes: ['profile', 'openid', 'wfm', 'offline_access', 'dolvenik'],
    additionalParameters: { ...config.additionalParameters, ...(login_hint && { login_hint }) },
  };
}
