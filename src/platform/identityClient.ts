/** The OAuth 2.0 and OpenID Connect client. */
export interface IdentityServerSettings {
  clientId: string;
  clientSecret: string;
  redirectUrl: string;
  scopes: string[];
  additionalParameters: Record<string, string>;
  serviceConfiguration: {
    authorizationEndpoint: string;
    tokenEndpoint: string;
    endSessionEndpoint: string;
  };
}

interface IdentityTokens {
  accessToken: string;
  /** Missing when the server sent no new one; the old one stays in force then. */
  idToken?: string;
  refreshToken: string;
}

export interface IdentityClient {
  /** Nothing when the server granted no tokens without calling it an error. */
  refresh(settings: IdentityServerSettings, refreshToken: string): Promise<IdentityTokens | null>;
  endSession(
    settings: IdentityServerSettings,
    idToken: string,
    postLogoutRedirectUrl: string,
  ): Promise<void>;
}

export declare const identityClient: IdentityClient;
