import { useRoute } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import type * as Api from '@/core/graphql/api';
import { useSave } from '@/core/graphql/useSave';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { type RouteName, useAppNavigation } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { CloseButtonForCreateJob } from './CloseButtonForCreateJob';
import { useJobGuard } from './givingUp';
import { useKeptJob } from './useKeptJob';
import { useNextStep } from './useNextStep';

/**
 * Whether this step edits one part of a job that is there already: `onEdit` of the draft was set before it was opened. It
 * stays an editor as long as it is open, whatever becomes of the draft.
 */
export function useEditor() {
  const [onEdit] = useState(() => useJobStore.getState().onEdit);
  return { isEditing: Boolean(onEdit), onEdit };
}

type WizardStepProps = Pick<ComponentProps<typeof FormScreen>, 'scrollRef' | 'contentStyle' | 'hasOwnScroll'> & {
  /** "Plan job" and "Edit job", where the step has texts of its own for them */
  texts?: 'configureMembers' | 'configureEquipment' | 'configureHarvest' | 'configureComments';
  title?: string;
  subtitle?: string;
  editor: ReturnType<typeof useEditor>;
  /**
   * Writes what the step holds into the draft, and gives its share of an update of the saved job, if it has one.
   * Undefined as long as something is missing.
   */
  confirm: (() => Api.JobUpdateInput | void) | undefined;
  /** Writes what the step holds into the draft, finished or not: those who go a step back find it again. */
  keep?: () => void;
  /** What the step holds. An editor asks before it closes with changes that nobody has saved. */
  entered?: unknown;
  /** In place of the next step of this type of job */
  onNext?: () => void;
  children: ReactNode;
};

/** The frame of every step of the wizard: on the way to a new job it leads on, and as an editor it saves and closes. */
export function WizardStep({
  texts = 'configureMembers',
  title,
  subtitle,
  editor,
  confirm,
  keep,
  entered,
  onNext,
  children,
  ...form
}: WizardStepProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { isEditing, onEdit } = editor;
  const jobType = useJobStore((draft) => draft.jobType);
  const goOn = useNextStep(useRoute().name as RouteName);
  const { save } = useSave();
  useKeptJob(!isEditing, keep);
  useJobGuard(!isEditing, keep);
  // On an iPhone an editor is a sheet: a thumb that scrolls up in it, and is at the top already, pulls it away.
  useFormGuard(isEditing && entered);
  const [{ recordKey }] = useState(useJobStore.getState);
  useEffect(() => {
    const leave = () => {
      if (onEdit) void onEdit();
      else if (useJobStore.getState().recordKey === recordKey) keep?.(); // else the job is created, or given up
    };
    return navigation.addListener('beforeRemove', leave);
  }, [navigation, onEdit, keep, recordKey]);

  const submit = () => {
    const update = confirm?.();
    if (!isEditing) return (onNext ?? goOn)();
    // Without a signal the step stays, with all that was changed.
    void save(
      async () => update && onEdit?.(update),
      'errors.updateJob.message',
      () => navigation.goBack(),
    );
  };
  const plan = title ?? t(isEditing ? `jobs.${texts}.edit` : `jobs.${texts}.title`);
  return (
    <FormScreen
      {...form}
      modal={isEditing}
      title={title ?? `${plan} • ${t(`jobs.types.${jobType}`)}`}
      subtitle={subtitle}
      actionAtFoot={!isEditing}
      headerRight={<CloseButtonForCreateJob keep={keep} />}
      action={{ label: t(isEditing ? 'labels.save' : 'labels.next'), onPress: confirm && submit }}
    >
      {children}
    </FormScreen>
  );
}
