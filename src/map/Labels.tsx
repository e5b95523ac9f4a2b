import { FeatureLayers } from './adapter';
import { LABEL_LAYERS, makeLabelData, type FieldLabelData } from './labelData';
import { LABEL_SLOT } from './style';
import type { MapPressEvent } from './types';

type FieldLabelsProps = {
  /** The more important first: where there is no room for all, they stay. */
  labels: readonly FieldLabelData[];
  /** The event has the label's own coordinate. Without it, a press goes through to the map. */
  onPress?: (id: string, event: MapPressEvent) => void;
};

/** Any number of labels, drawn by the map itself */
export function FieldLabels({ labels, onPress }: FieldLabelsProps) {
  const press =
    onPress &&
    ((id: string, event: MapPressEvent) => {
      const label = labels.find((candidate) => candidate.id === id);
      if (label) onPress(id, { ...event, coordinate: label.coordinate, action: 'marker-press' });
    });
  return <FeatureLayers data={makeLabelData(labels)} layers={LABEL_LAYERS} slot={LABEL_SLOT} onPress={press} />;
}
