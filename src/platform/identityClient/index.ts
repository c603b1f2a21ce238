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

export interface IdentityTokens {
  accessToken: string;
  /** Missing when the server sent no new one; the old one stays in force then. */
  idToken?: string;
  refreshToken: string;
}

export interface IdentityClient {
  /** Prepares the browser for a sign-in that may follow; answers how to let go of it again. */
  warmUp(): () => void;
  /** Lets the user sign in at the server's own page. Nothing when the user closes that. */
  signIn(settings: IdentityServerSettings): Promise<IdentityTokens | null>;
  /** Nothing when the server refuses. Fails when it said neither yes nor no. */
  refresh(settings: IdentityServerSettings, refreshToken: string): Promise<IdentityTokens | null>;
  endSession(
    settings: IdentityServerSettings,
    idToken: string,
    postLogoutRedirectUrl: string,
  ): Promise<void>;
}

export declare const identityClient: IdentityClient;
