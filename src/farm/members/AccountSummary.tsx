import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { formatUserName, type Person, UserPic } from '@/ui/people/UserPic';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';

type AccountSummaryProps = SummaryProps & {
  /** An assignee's `id` belongs to the assignment; `assignedAccountId` tells who he is. */
  account: (Person & { assignedAccountId?: string | null }) | null | undefined;
  prependText?: string;
  appendChildAfter?: ReactNode;
  userPicSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Somebody with his picture. Nobody is no block at all. */
export function AccountSummary({
  account,
  prependText,
  appendChildAfter,
  userPicSize = 32,
  containerStyle,
  ...rest
}: AccountSummaryProps) {
  const { t } = useIntl();
  const { id: ownId } = useProfile();
  if (!account) return null;
  const accountId = account.assignedAccountId ?? account.id;
  return (
    <SummaryWrapper {...rest}>
      <View style={[styles.row, containerStyle]}>
        {prependText && <SummaryText>{prependText}</SummaryText>}
        <UserPic user={account} assignedAccountId={accountId} size={userPicSize} />
        <SummaryText numberOfLines={1} style={styles.name}>
          <SummaryText weight="bold">{formatUserName(account.firstName, account.lastName, account.email)}</SummaryText>
          {accountId === ownId && ` (${t('labels.you').toLowerCase()})`}
        </SummaryText>
      </View>
      {appendChildAfter}
    </SummaryWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
