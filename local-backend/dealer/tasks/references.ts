/*
 * Serves fixed lists of codes and titles, one GET route for the secured area and one for the
 * public. The last part of the path picks the list within its area, so a name from the other area
 * ends in 404 as well.
 */
import { call } from '../../core/call';
import { refusal, signedIn } from '../doors';

/**
 * Ids are positions counted from 1, as texts: BIND gets "1" and MOVE "2". An entry put in the
 * middle shifts the ids after it.
 */
const entries = (titles: Record<string, string>) =>
  Object.entries(titles).map(([mnemonic, title], index) => ({
    id: String(index + 1),
    mnemonic,
    title,
  }));

const LISTS = {
  secured: {
    VisitorsCounterOperationType: entries({ BIND: 'Привязка', MOVE: 'Перенос в другой салон' }),
    CameraSource: entries({ CLOUD: 'Облачный архив', LIVE: 'Прямая трансляция' }),
    ProblemsWithCamera: entries({
      NO_PICTURE: 'Нет изображения',
      NO_SOUND: 'Нет звука',
      GAPS: 'Пропуски в записи',
    }),
    ServiceDirection: entries({ VIDEO: 'Видеомониторинг', WI_FI: 'Wi-Fi в салоне' }),
  },
  public: {
    CameraConnectionType: entries({ CABLE: 'По кабелю', WI_FI: 'По Wi-Fi' }),
    CameraModel: entries({ DOME: 'Купольная К-200', WALL: 'Настенная Н-40' }),
    InternetConnectionType: entries({ FIBRE: 'Выделенная линия', MOBILE: 'Мобильный роутер' }),
    ConsultingSubject: entries({ ROUTER: 'Роутер', CAMERA: 'Камера', COUNTER: 'Счётчик' }),
  },
};

/** The lists by which the codes in a task's fields become titles. */
export const references = Object.entries(LISTS).map(([area, lists]) =>
  call(`GET /gw/${area}/task/refs/:name` as 'GET /:name', signedIn, {}, ({ path }) => {
    // A Map finds the listed names only, whereas indexing the object with a name like "toString"
    // would find an inherited function.
    const list = new Map(Object.entries(lists)).get(path.name);
    if (!list) throw refusal(404, 'Справочник не найден');
    return list;
  }),
);
