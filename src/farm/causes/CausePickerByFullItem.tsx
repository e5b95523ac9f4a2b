import { useState, type ComponentProps } from 'react';
import { useLocationPermissions, useLocationTypeCheck } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { AddButton } from '@/ui/controls/buttons';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { OptionsModal } from '@/ui/forms/options/OptionsModal';
import { OptionsSearchRow } from '@/ui/forms/options/OptionsSearchRow';
import { useQuietValue } from '@/ui/forms/useQuietValue';
import { useAppNavigation } from '@/ui/navigation';
import { useCauses, useGovernmentCausesPaginated, type Cause } from './data';

type Own = 'visible' | 'onRequestClose' | 'onChange' | 'multipleValue' | 'onMultipleChange';
type PassedOn = Omit<ComponentProps<typeof OptionsModal<Cause>>, Own>;

type CausePickerProps = PassedOn & {
  optionsVisible: boolean;
  hideOptions: () => void;
  /** The one that is chosen */
  value?: Cause | null;
  onChange?: (cause: Cause) => void;
  /** With `onMultipleChange`, several can be chosen. */
  multipleValue?: readonly Cause[] | null;
  onMultipleChange?: (causes: Cause[]) => void;
};

/** Farms of the Spanish registry choose from the official causes, all others from their own. */
function useCausePickerData() {
  const { isSIEXLocation } = useLocationTypeCheck();
  const [searchValue, setSearchValue] = useState('');
  const [name] = useQuietValue(searchValue, 300);
  const own = useCauses({ filterBy: { name }, skip: isSIEXLocation });
  const official = useGovernmentCausesPaginated(searchValue, !isSIEXLocation);
  return { list: isSIEXLocation ? official : own, searchValue, setSearchValue };
}

/** The list from which causes are chosen as whole records. A new one can be written down and is chosen at once. */
export function CausePickerByFullItem({
  optionsVisible,
  hideOptions,
  value,
  onChange,
  multipleValue,
  onMultipleChange,
  ...rest
}: CausePickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canCreateCause } = useLocationPermissions();
  const { list, searchValue, setSearchValue } = useCausePickerData();

  const close = () => {
    hideOptions();
    setSearchValue('');
  };
  const choose = (cause: Cause) => {
    onChange?.(cause);
    close();
  };
  /** Where several can be ticked, it only closes. Until an answer comes, the list shows what was found for the text before. */
  const chooseOnlyHit = () => {
    if (list.rows.length === 1 && matchesQuery(list.rows[0].name, searchValue.trim())) choose(list.rows[0]);
  };
  const addCause = () => {
    const onCreated = (cause: Cause) => {
      if (onMultipleChange) onMultipleChange([...(multipleValue ?? []), cause]);
      else onChange?.(cause);
      navigation.goBack();
    };
    close();
    setTimeout(() => navigation.navigate('CreateCause', { onCreated })); // a phone shows one dialog at a time
  };

  const emptyText = list.error ? 'errors.causes.message' : list.loading ? 'labels.loading' : 'causes.noCausesFound';
  return (
    <OptionsModal
      {...rest}
      keyboardAware
      visible={optionsVisible}
      onRequestClose={close}
      onVisibilityChange={(isVisible) => {
        if (isVisible && list.error) void list.refresh();
      }}
      header={
        <>
          <OptionsHeader title={t('causes.title')}>
            {canCreateCause && <AddButton onPress={addCause}>{t('causes.addNewCause')}</AddButton>}
          </OptionsHeader>
          <OptionsSearchRow
            value={searchValue}
            onChangeText={setSearchValue}
            onSubmitEditing={chooseOnlyHit}
            placeholder={t('causes.causesPicker.searchPlaceholder')}
          />
        </>
      }
      data={list.rows.map(toOption)}
      selectedId={value?.id}
      onChangeFullItem={({ ref }) => choose(ref!)}
      multiple={!!onMultipleChange}
      multipleValueFullItem={multipleValue?.map(toOption)}
      onMultipleChangeFullItem={(options) => onMultipleChange?.(options.map(({ ref }) => ref!))}
      loadMore={list.loadMore}
      hasNextPage={list.hasMore}
      emptyText={t(emptyText)}
    />
  );
}

const toOption = (cause: Cause) => ({ id: cause.id, value: cause.name, ref: cause });
