import { useIntl } from '@/i18n';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { useScreenRest } from '@/ui/savingScreen';

type SaveHarvestActionsProps = {
  canSave: boolean;
  /** Leads to what is missing. */
  sayWhy: () => void;
  onSave: () => void;
  /** Only a new harvest gets a label at once. */
  onSaveAndPrint?: () => void;
};

/** The last row of the form */
export function SaveHarvestActions({ canSave, sayWhy, onSave, onSaveAndPrint }: SaveHarvestActionsProps) {
  const { t } = useIntl();
  const isSaving = useScreenRest();
  const isBlocked = !canSave && !isSaving;
  return (
    <FooterBar>
      {onSaveAndPrint && (
        <FooterBarButton
          secondary
          disabled={isBlocked || isSaving}
          onGreyPress={isSaving ? undefined : sayWhy}
          onPress={onSaveAndPrint}
        >
          {t('labels.saveAndPrint')}
        </FooterBarButton>
      )}
      <FooterBarButton busy={isSaving} disabled={isBlocked} onGreyPress={sayWhy} onPress={onSave}>
        {t('labels.save')}
      </FooterBarButton>
    </FooterBar>
  );
}
