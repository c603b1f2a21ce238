import { sectionsOf } from '../local-backend/dealer/kpi/figures';

const rows = Array.from({ length: 500 }, (_, place) => ({
  id: place,
  name: `Показатель ${place + 1}`,
  color: '#ff002a',
  percent: place % 100,
  ...{ plan: 1_000_000 + place, fact: 2000 + place, rest: 3000 + place, forecast: 4000 + place },
}));

const data = sectionsOf([], []).map((section) =>
  section.columns ? { ...section, data: rows } : section,
);

/** For `misbehave`: the KPI dashboard answers with a table of 500 rows. */
export const longDashboard = { path: '*/26/dashboard', answer: { status: 200, json: { data } } };
