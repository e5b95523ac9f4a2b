import { FeatureLayers } from './adapter';
import { LABEL_LAYERS, makeLabelData, type FieldLabelContent, type FieldLabelData } from './labelData';
import { LABEL_SLOT } from './style';
import type { MapPressEvent } from './types';
import type { Coords } from '@/lib/geometry';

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

type FieldLabelProps = FieldLabelContent & { coordinate: Coords; onPress?: (event: MapPressEvent) => void };

/** Offered to maps of a single field. */
export function FieldLabel({ onPress, ...label }: FieldLabelProps) {
  const press = onPress && ((_id: string, event: MapPressEvent) => onPress(event));
  return <FieldLabels labels={[{ ...label, id: 'label' }]} onPress={press} />;
}
