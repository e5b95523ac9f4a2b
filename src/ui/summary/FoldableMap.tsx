import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { ExpandButton } from '../controls/buttons';
import { useDeviceWidth } from '../useDeviceWidth';

type FoldableMapProps = {
  /** Folded away until it is asked for. Otherwise it is always there. */
  expandable: boolean;
  children: ReactNode;
};

/** A square map within a summary. Nothing of it is made before it shows. */
export const FoldableMap = (props: FoldableMapProps) => <Fold key={String(props.expandable)} {...props} />;

function Fold({ expandable, children }: FoldableMapProps) {
  const { t } = useIntl();
  const maxWidth = useDeviceWidth();
  const [expanded, setExpanded] = useState(!expandable);
  return (
    <>
      {expanded && <View style={[styles.map, { maxWidth }]}>{children}</View>}
      {expandable && (
        <ExpandButton
          expanded={expanded}
          expandText={t('labels.viewMore')}
          collapseText={t('labels.hide')}
          onPress={() => setExpanded(!expanded)}
          style={styles.button}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 1, marginTop: 12 },
  button: { alignSelf: 'flex-start', marginTop: 12 },
});
