import { useState } from 'react';
import { deleteLatest } from '@/core/graphql/changeLatest';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useDeleteLabelHandler, useLabels, useReadLabel } from '@/farm/notes/labels/data';
import { type TextKey, useIntl } from '@/i18n';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { LabelList } from './LabelList';
import { LabelListItem } from './LabelListItem';

/** The labels of the farm's notes; an advisor has his own */
export function LabelsSettingsScreen() {
  const { t } = useIntl();
  const list = useLabels();
  useKeepFresh(list.refetch, { atOnce: true });
  const { labels = [] } = list;
  const readLabel = useReadLabel();
  const deleteLabel = useDeleteLabelHandler();
  const remove = (labelId: string) =>
    deleteLatest(
      () => readLabel(labelId),
      () => deleteLabel({ labelId }),
    );
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const close = () => setOpenId(undefined);
  const change = (steps: () => Promise<unknown>, messageKey: TextKey) => void save(steps, messageKey, close);
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('farmLabels.title')} />
      <LabelList
        list={list}
        rows={labels}
        renderRow={(label) => (
          <LabelListItem
            label={label}
            others={labels.filter(({ id }) => id !== label.id).map(({ name }) => name)}
            editing={label.id === openId}
            disabled={saving}
            onEdit={() => setOpenId(label.id)}
            onClose={close}
            onSave={(steps) => change(steps, 'errors.editLabel.message')}
            onDelete={() => change(() => remove(label.id), 'errors.deleteLabel.message')}
          />
        )}
      />
    </SafeScreenContainer>
  );
}
