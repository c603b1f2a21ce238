import { randomUUID } from 'node:crypto';
import { readToken, signToken } from '../core/tokens';
import { inSeconds, memory, now, type World } from '../core/world';

/** A sign-in on one device. */
export interface Session<Owner> {
  id: string;
  owner: Owner;
  deviceId: string;
  /** Unix seconds. */
  loginTime: number;
  end?: 'signed out' | 'signed in elsewhere';
  /** For work shifts: it ends no other session of its owner, and none ends it. */
  isBeside: boolean;
  /** Where push messages for this device go. */
  pushToken?: string;
}

const LONGEST_SESSION = 30 * 24 * 3600;

/** The sessions of one kind of people, whose tokens no other kind can use. */
export function sessionsOf<Owner>(
  audience: string,
  claimsOf: (owner: Owner) => Record<string, unknown>,
) {
  const sessions = memory(() => new Map<string, Session<Owner>>());
  const logoutTimeOf = ({ loginTime }: Session<Owner>) => loginTime + LONGEST_SESSION;

  return {
    /** Signs in; whoever is signed in elsewhere with the same account is out from now on. */
    begin(world: World, owner: Owner, deviceId: string, { isBeside = false } = {}) {
      for (const other of sessions(world).values()) {
        if (other.owner !== owner || other.isBeside || isBeside) continue;
        other.end ??= other.deviceId === deviceId ? 'signed out' : 'signed in elsewhere';
      }
      const loginTime = inSeconds(now(world));
      const session: Session<Owner> = { id: randomUUID(), owner, deviceId, loginTime, isBeside };
      sessions(world).set(session.id, session);
      return session;
    },

    tokenFor(world: World, session: Session<Owner>) {
      const tokenRefreshTime = inSeconds(now(world));
      return signToken(world, {
        ...claimsOf(session.owner),
        jti: randomUUID(),
        sid: session.id,
        aud: audience,
        clientType: 'MOBILE',
        deviceId: session.deviceId,
        loginTime: session.loginTime,
        logoutTime: logoutTimeOf(session),
        tokenRefreshTime,
        exp: tokenRefreshTime + world.tokenLifetime,
      });
    },

    /** The session of a token, also of one that is past its time, so that it can be renewed. */
    find(world: World, token: string) {
      const claims = readToken(world, token);
      const session = sessions(world).get(String(claims?.sid));
      if (!claims || !session) return undefined;
      const time = inSeconds(now(world));
      return {
        session,
        isExpired: Number(claims.exp) <= time,
        isRenewable: !session.end && time < logoutTimeOf(session),
      };
    },
  };
}
