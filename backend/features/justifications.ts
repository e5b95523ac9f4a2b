import type { Justification, Resolvers } from '../schema/types';

/** The reasons for which a treatment may be necessary in Spain, as the register of farms lists them. */
const JUSTIFICATIONS: Justification[] = [
  ['Threshold exceeded', 'Monitoring showed more of the pest than the crop can bear'],
  ['Weather favours the disease', 'Warmth and leaf wetness make an infection likely'],
  ['Official warning', 'The plant protection service advised to treat'],
  ['Advisor recommended it', 'The advisor of the farm has seen the field'],
  ['Pest found on the crop', 'First signs were seen where the pest spreads fast'],
  ['Prevention', 'The field was infested in earlier years'],
  ['Growth regulation', 'Thinning, or the size or colour of the fruits'],
  ['Other', null],
].map(([name, description], index) => ({
  id: `justification-${index + 1}`,
  siexCode: String(index + 1),
  name: name!,
  description,
}));

export const justificationsOf = ({ justificationIds = [] }: { justificationIds?: string[] }): Justification[] =>
  JUSTIFICATIONS.filter(({ id }) => justificationIds.includes(id));

export const justifications: Resolvers = {
  Query: {
    getJustifications: () => JUSTIFICATIONS,
  },
  Job: {
    justifications: justificationsOf,
  },
};
