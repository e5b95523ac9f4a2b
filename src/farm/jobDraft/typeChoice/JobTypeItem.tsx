import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_BLUE, COLOR_ERROR, COLOR_WHITE } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';
import type { JobTypeEnum } from '@/core/schema/enums';
import { JobTypeIcon } from '../../jobs/JobTypeIcon';
import type { CREATE_BUTTON_TYPE } from '../../jobs/jobTypes';

type JobTypeItemProps = TouchableProps & {
  name: string;
  type: JobTypeEnum | typeof CREATE_BUTTON_TYPE;
  /** A company has given the type to the farm. */
  isEnterprise?: boolean;
  disabledReason?: string;
};

/** The tile of one type of job */
export function JobTypeItem({ name, type, isEnterprise, disabledReason, disabled, style, ...rest }: JobTypeItemProps) {
  const { t } = useIntl();
  return (
    <Touchable {...rest} disabled={disabled} style={[styles.tile, disabled && styles.disabled, style]}>
      <JobTypeIcon type={type} />
      <AppText
        weight="bold"
        {...BAR_TEXT}
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={[styles.name, disabled && styles.nameOfDisabled]}
      >
        {name}
      </AppText>
      {disabled && !!disabledReason && (
        <AppText weight="bold" style={styles.reason}>
          {disabledReason}
        </AppText>
      )}
      {isEnterprise && (
        <View style={styles.badge}>
          <AppText allowFontScaling={false} style={styles.badgeText}>
            {t('customJobTypes.enterpriseLabel')}
          </AppText>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 120, // with large letters each has a row of its own: its name would break
    minHeight: 116,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  disabled: { opacity: 0.5 },
  name: { fontSize: 16, textAlign: 'center' },
  nameOfDisabled: { color: COLOR_BLACK_38 },
  reason: { fontSize: 12, textAlign: 'center', color: COLOR_ERROR },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: 'rgba(29, 96, 200, 0.12)',
  },
  badgeText: { fontSize: 11, color: COLOR_BLUE },
});
