import { PlantMilestoneTypeEnum as Stage } from '@/core/schema/enums';
import type { Translate } from '@/i18n';

/** The stages that a treatment may be limited to, in the order of a season */
export const RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS: readonly Stage[] = [
  Stage.HibernationStart,
  Stage.GrowthStart,
  Stage.BudBurst,
  Stage.LeafOut,
  Stage.Flowering,
  Stage.FruitRipening,
  Stage.LeafColoration,
  Stage.LeafFall,
];

/** The same as options of a picker */
export const getDevelopmentStageOptions = (t: Translate) =>
  RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS.map((id) => ({ id, value: t(`fields.milestone.${id}`) }));

const positionOf = (stage: Stage) => RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS.indexOf(stage);

/** The stages of a range with both its ends. Without an end it is the first stage alone, without a start there is none. */
export const getPlantMilestones = (from?: Stage | null, to?: Stage | null): Stage[] =>
  from ? RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS.slice(positionOf(from), positionOf(to || from) + 1) : [];

/** A range that begins later. An end that lies before it now is taken out, not the new beginning. */
export const startRangeAt = (from: Stage, to: Stage | undefined) => ({
  plantMilestonesFrom: from,
  plantMilestonesTo: to && positionOf(to) >= positionOf(from) ? to : undefined,
});
