import { FieldPickerScreen } from '@/farm/fieldPicker';
import { emptyArr } from '@/lib/values';
import type { ScreenProps } from '@/ui/navigation';

type SelectFieldProps = ScreenProps<'SelectField'> | ScreenProps<'SelectFieldModal'> | ScreenProps<'SelectFieldStep'>;

/** Lets other flows ask for one or several fields of the farm. */
export function SelectFieldScreen({ navigation, route }: SelectFieldProps) {
  const { actionButton, fieldsPreselected = emptyArr, ...params } = route.params;
  return (
    <FieldPickerScreen
      {...params}
      initialFields={fieldsPreselected}
      actionTitle={actionButton.title}
      onSubmit={actionButton.onPress}
      drawField={(onDone) =>
        navigation.navigate('DrawField', {
          onDone: (field) => {
            navigation.popTo(route.name, route.params);
            onDone(field);
          },
        })
      }
      isInFront={() => navigation.isFocused()}
    />
  );
}
