import type { DealerTokenClaims } from '../../model/dealerRecords';

const GENERAL_KINDS = ['Other', 'FixVirtualShowcase', 'AddDealerId', 'AddDealerIdBpm'];
const ADMIN = 'CentralFunctionAdmin';

const holdsAny = (codes: string[], ...wanted: string[]) =>
  wanted.some((code) => codes.includes(code));

const isOnlyOperator = (roles: string[]) => roles.length === 1 && roles[0] === 'OperatorCallCenter';

const worksWithTarvelo = (kmrUser: boolean, channels: string[]) =>
  kmrUser || holdsAny(channels, 'FD', 'LD');

function isAllowFilterTaskByRole(
  kind: string,
  roles: string[],
  kmrUser: boolean,
  channels: string[],
) {
  switch (kind) {
    case 'ItSupport':
    case 'SupportTask':
    case 'FirstLineOfSupport':
    case 'SecondLineOfSupport':
      return true;
    case 'TarveloTask':
      return worksWithTarvelo(kmrUser, channels);
    case 'RegPartner':
      return roles.includes(ADMIN);
    case 'RecalculationQualityBonusTask':
      return holdsAny(roles, ADMIN, 'DealerTopManager');
    case 'ResetPasswordTarvelo':
      return channels.includes('FD') || roles.includes(ADMIN);
    case 'CalibrationTask':
      return kmrUser || holdsAny(roles, ADMIN, 'DealerTopManager', 'DealerAdmin', 'DealerManager');
    default:
      return GENERAL_KINDS.includes(kind) && !isOnlyOperator(roles);
  }
}

/** Whatever else a group could allow, every role allows already. */
const isAllowFilterTaskByGroup = (kind: string, groups: string[]) =>
  GENERAL_KINDS.includes(kind) && !holdsAny(groups, 'FirstGroupOfSupport', 'SecondGroupOfSupport');

/** Whether the filter offers this kind of task to a user. */
export function filterTaskAccess(kind: string, claims: DealerTokenClaims) {
  // That is how claims that are gone, or could not be read, come.
  if (Object.keys(claims).length === 0) return false;
  const { allRoleCode = [], groupCodes = [], channels = [], kmrUser = false } = claims;
  if (isAllowFilterTaskByRole(kind, allRoleCode, kmrUser, channels)) return true;
  // An operator of the call centre who belongs to no group has the rights of the role alone.
  return groupCodes.length > 0 && isAllowFilterTaskByGroup(kind, groupCodes);
}
