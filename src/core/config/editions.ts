/** The customer editions of the platform; a brand names its own. */
export const EditionCodes = {
  KIVO: 'KIVO',
  BENTOL: 'BENTOL',
  VORA: 'VORA',
  QUELMAR: 'QUELMAR',
  PORVELINE: 'PORVELINE',
  MARLEVO: 'MARLEVO',
  TORVANEK: 'TORVANEK',
  SULPRA: 'SULPRA',
  QILO: 'QILO',
  TESK: 'TESK',
  FRIM: 'FRIM',
  GLOV: 'GLOV',
  VELNORA: 'VELNORA',
  HOLMIR: 'HOLMIR',
  BRISKEL: 'BRISKEL',
  TRAVIN: 'TRAVIN',
  WESKO: 'WESKO',
  TORLAN_RIDGES: 'TORLAN_RIDGES',
  KELMO: 'KELMO',
  FANTRIK: 'FANTRIK',
  PIRL: 'PIRL',
  BROSK: 'BROSK',
  GRAND_BUREAU: 'GRAND_BUREAU',
} as const;

export type EditionCode = keyof typeof EditionCodes;
