import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { SearchIconNew } from '../../icons';
import { CenterView } from '../../layout';
import { COLOR_NEUTRAL_20, COLOR_NEUTRAL_70 } from '../../theme';
import { TextField } from '../fields/TextField';
import type { TextFilterProps } from './TextFilter';
import { useQuietQuery } from './useQuietQuery';

type TextFilterExpandedProps = Pick<TextFilterProps, 'onChange' | 'placeholder' | 'debounce'> & {
  /** Takes the free room of its row. */
  flex?: boolean;
};

/** A search field that is always open. */
export function TextFilterExpanded({ onChange, placeholder, debounce, flex = false }: TextFilterExpandedProps) {
  const { t } = useIntl();
  const { text, setText } = useQuietQuery(onChange, debounce);
  return (
    <View style={[styles.box, flex && styles.flex]}>
      <TextField
        value={text}
        onChangeText={setText}
        placeholder={placeholder ?? t('labels.search')}
        returnKeyType="search"
        containerStyle={styles.field}
        style={styles.input}
        renderOnLeftSide={() => (
          <CenterView style={styles.icon}>
            <SearchIconNew color={COLOR_NEUTRAL_20} />
          </CenterView>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, borderColor: COLOR_NEUTRAL_70 },
  flex: { flex: 1 },
  field: { flexWrap: 'nowrap', borderWidth: 0 },
  icon: { width: 24, height: 24, marginRight: 10 },
  input: { fontSize: 16, lineHeight: 20, color: COLOR_NEUTRAL_20 },
});
