import { View } from 'react-native';
import { AppButton } from '../../buttons';
import { DatePickerModal } from './DatePickerModal';
import { toDayKey } from './days';

export default {
  modal: () => (
    <DatePickerModal
      visible
      onRequestClose={() => {}}
      onSubmit={(day) => alert(day)}
      calendarProps={{ inverted: true, disabledFrom: toDayKey(new Date()) }}
      renderFooter={(submit) => (
        <View style={{ padding: 16 }}>
          <AppButton onPress={submit}>Select</AppButton>
        </View>
      )}
    />
  ),
};
