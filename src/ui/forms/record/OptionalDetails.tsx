import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { ExpandButton } from '../../controls/buttons';
import { Divider } from '../../layout';

/** What most people leave out. Hidden, it keeps its values. */
export function OptionalDetails({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const [isShown, setShown] = useState(false);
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
      {isShown && children}
    </>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 8 } });
