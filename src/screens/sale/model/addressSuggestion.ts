import { answer, needed, type Read, record, text } from '@/platform/shapes';

/** An address as the suggestion service knows it. What it sends as null is absent here. */
export const dadataSuggestion = record({
  /** As one line. */
  value: needed(text),
  unrestricted_value: text,
  data: answer({
    postal_code: text,
    region: text,
    region_with_type: text,
    region_kladr_id: text,
    region_iso_code: text,
    region_fias_id: text,
    area: text,
    area_with_type: text,
    city: text,
    city_with_type: text,
    city_fias_id: text,
    settlement: text,
    settlement_with_type: text,
    street: text,
    street_with_type: text,
    street_fias_id: text,
    house: text,
    house_fias_id: text,
    /** The "Корпус", then " стр " and the "Строение" where there is one. */
    block: text,
    block_type: text,
    flat: text,
  }),
});

export type DadataSuggestion = Read<typeof dadataSuggestion>;
