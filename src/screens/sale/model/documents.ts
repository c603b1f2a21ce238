/** The identity documents by the numbers under which they travel; there is no kind 7. */
export enum Documents {
  passportFR = 1,
  identityCardRF2P = 2,
  identityCardOfAnOfficerRF = 3,
  militaryIDRF = 4,
  foreignCitizenPassport = 5,
  identityCardOfTheRussianSeaman = 6,
  residencePermitRF = 8,
  refugeeID = 9,
  temporaryAsylumCertificate = 10,
  temporaryResidencePermitRF = 11,
  foreignSeafarerDocument = 12,
  foreignCitizenReturnCertificate = 13,
  alienIdentityCard = 14,
}

export const isRFPassport = (documentType: number) => documentType === Documents.passportFR;
