interface Unit {
  id: number;
  name: string;
  code: string;
  subunitDataType: string;
  /** The unit above it. */
  parent?: number;
}

const unit = (subunitDataType: string, id: number, name: string, parent?: number): Unit => ({
  id,
  name,
  code: String(id),
  subunitDataType,
  parent,
});

/** The parts of the dealer network to which articles are addressed. */
export const UNITS = [
  unit('MACRO_REGION', 1, 'Волга'),
  unit('MACRO_REGION', 2, 'Сибирь'),
  unit('REGION', 16, 'Татарстан', 1),
  unit('REGION', 63, 'Самарская область', 1),
  unit('REGION', 54, 'Новосибирская область', 2),
  unit('DEALER', 5501, 'ООО «Связь-Регион»', 16),
  unit('DEALER', 5502, 'ИП Карпов', 63),
  unit('OUTLET', 104512, 'Казань, ул. Баумана, 17', 5501),
  unit('CHANNEL', 900, 'Монобренд'),
];
