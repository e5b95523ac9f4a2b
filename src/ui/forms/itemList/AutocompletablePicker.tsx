import { useAppNavigation } from '../../navigation';
import { InputOutlinedButton, type InputOutlinedButtonProps } from '../inputs/InputOutlinedButton';
import type { AutocompletableItem } from './items';

type AutocompletablePickerProps = InputOutlinedButtonProps & {
  data: readonly AutocompletableItem[];
  onExit: (item: AutocompletableItem) => void;
  /** Only listed items can be chosen: typed text is no answer. */
  forceMatch?: boolean;
  preserveOrder?: boolean;
};

/** A form field whose value is chosen from a long list on a screen of its own. */
export function AutocompletablePicker({
  data,
  onExit,
  forceMatch = false,
  preserveOrder,
  ...rest
}: AutocompletablePickerProps) {
  const navigation = useAppNavigation();
  const openList = () =>
    navigation.navigate('AutocompletableItemsModal', {
      title: rest.label,
      chosen: rest.value,
      data,
      forceMatch,
      preserveOrder,
      onExit: (item) => {
        onExit(item);
        navigation.goBack();
      },
    });
  return <InputOutlinedButton onPress={openList} {...rest} />;
}
