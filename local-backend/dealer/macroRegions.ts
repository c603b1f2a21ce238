/**
 * A fixed list of five macro-regions; no id or code occurs twice.
 */
export const MACRO_REGIONS = [
  { id: 101, name: 'Центр', code: 'CENTER' },
  { id: 102, name: 'Северо-Запад', code: 'NORTH_WEST' },
  { id: 103, name: 'Волга', code: 'VOLGA' },
  { id: 104, name: 'Урал', code: 'URAL' },
  { id: 105, name: 'Сибирь', code: 'SIBERIA' },
];
