import type { Justification, Resolvers } from '../schema/types';
import { inLanguage, readTable } from '../tables';
import { callerOf } from './people/accounts';

// The reasons for which a treatment may be necessary in Spain, as the register of farms lists them: in English and Spanish.
const TABLE = `
  Threshold exceeded / Umbral superado                      | Monitoring showed more of the pest than the crop can bear / El seguimiento mostró más plaga de la que el cultivo soporta
  Weather favours the disease / Tiempo favorable a la enfermedad | Warmth and leaf wetness make an infection likely / El calor y las hojas mojadas hacen probable la infección
  Official warning / Aviso oficial                          | The plant protection service advised to treat / El servicio de sanidad vegetal aconsejó tratar
  Advisor recommended it / Recomendación del asesor         | The advisor of the farm has seen the field / El asesor de la explotación ha visto el campo
  Pest found on the crop / Plaga detectada en el cultivo    | First signs were seen where the pest spreads fast / Se vieron los primeros síntomas donde la plaga avanza rápido
  Prevention / Prevención                                   | The field was infested in earlier years / El campo estuvo afectado en años anteriores
  Growth regulation / Regulación del crecimiento            | Thinning, or the size or colour of the fruits / Aclareo, o tamaño o color de los frutos
  Other / Otra                                              |
`;

const REASONS = readTable(TABLE).map((cells, index) => ({
  id: `justification-${index + 1}`,
  siexCode: String(index + 1),
  texts: cells.map((cell) => cell.split(' / ')),
}));

const describeIn =
  (locale: string | null | undefined) =>
  ({ texts, ...reason }: (typeof REASONS)[number]): Justification => {
    const [name, description] = texts.map((languages) => inLanguage(languages, ['en', 'es'], locale));
    return { ...reason, name, description: description || null };
  };

export const justificationsOf = (
  { justificationIds = [] }: { justificationIds?: string[] },
  locale: string | null | undefined,
): Justification[] => REASONS.filter(({ id }) => justificationIds.includes(id)).map(describeIn(locale));

export const justifications: Resolvers = {
  Query: {
    getJustifications: (_, _args, context) => REASONS.map(describeIn(callerOf(context).locale)),
  },
  Job: {
    justifications: (job, _, context) => justificationsOf(job, callerOf(context).locale),
  },
};
