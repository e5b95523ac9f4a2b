import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { ExpandButton } from '../../controls/buttons';
import { Divider } from '../../layout';
import { MarkedInputsContext, useMarkedInputs } from '../inputs/markedInputs';

/** What most people leave out. Hidden, it keeps its values; while something in it waits to be corrected, it stays open. */
export function OptionalDetails({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const [isShown, setShown] = useState(false);
  const { marks, mark } = useMarkedInputs();
  if (marks.length > 0 && !isShown) setShown(true);
  return (
    <>
      <Divider />
      <ExpandButton
        hasIcon={false}
        expanded={isShown}
        expandText={t('treatments.newTreatmentsAndProducts.addNewProduct.showOptionalDetails')}
        collapseText={t('treatments.newTreatmentsAndProducts.addNewProduct.hideOptionalDetails')}
        onPress={() => setShown(!isShown)}
        style={styles.button}
      />
      <MarkedInputsContext value={mark}>
        <View style={!isShown && styles.hidden}>{children}</View>
      </MarkedInputsContext>
    </>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 8 }, hidden: { display: 'none' } });
