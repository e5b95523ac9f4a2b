import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useDeclineEnterpriseCompanyAccess, useGetEnterpriseLocationCompanies } from '@/farm/companies/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { TilloraLogo } from '@/ui/brand';
import { AppButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_WHITE } from '@/ui/theme';
import { InvitationFrame } from './InvitationFrame';
import { TextWithBold } from './TextWithBold';

/**
 * A company asks for access to a farm's data. Without `companyId` this is the app's first page, about whatever request
 * comes first; with it, the user has come from a list and goes back there.
 */
export function EnterpriseHubInvitationScreen({ navigation, route }: ScreenProps<'EnterpriseHubInvitation'>) {
  const { t } = useIntl();
  const { width, height } = useWindowDimensions();
  const companyId = route.params?.companyId;
  const farmId = useLocation().id;
  const { data, error, refetch } = useGetEnterpriseLocationCompanies();
  useKeepFresh(refetch); // a colleague may have answered
  const decline = useDeclineEnterpriseCompanyAccess();
  const { saving, save } = useSave();
  const invitation = data?.locationCompanyInvites.find(
    ({ company, location }) => !companyId || (company.id === companyId && location.locationId === farmId),
  );

  const openTabs = () => {
    // With new tabs, a half-filled form that a message was tapped over would be lost.
    if (navigation.getState().routes[0].name === 'Main') navigation.popToTop();
    else navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  };
  const close = () => (navigation.canGoBack() ? navigation.goBack() : openTabs());
  /** Leaves this page together with the one where the request was accepted. */
  const leaveBoth = () => (navigation.getState().routes.length < 3 ? openTabs() : navigation.pop(2));

  const isGone = useIsFocused() && data !== undefined && !invitation && !saving;
  const leaveEmptyPage = useEffectEvent(openTabs);
  useEffect(() => {
    if (isGone) leaveEmptyPage();
  }, [isGone]);

  if (!invitation)
    return (
      <InvitationFrame onClose={close}>
        {!data && (
          <View style={styles.notRead}>
            <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
            <AppButton onPress={openTabs} style={styles.later}>
              {t('dataSharing.later')}
            </AppButton>
          </View>
        )}
      </InvitationFrame>
    );

  const { company, location } = invitation;
  const names = { companyName: company.name ?? '', farmName: location.name ?? '' };
  const refuse = () =>
    void save(
      async (key) => {
        try {
          await decline({ locationId: location.locationId, companyId: company.id }, key);
        } catch (failure) {
          void refetch().catch(noop); // nobody can answer what a colleague has answered meanwhile
          throw failure;
        }
      },
      'errors.declinePartnership.message',
      companyId ? close : openTabs,
    );
  const goOn = () => navigation.navigate('AcceptDataSharing', { invitation, onDone: companyId ? leaveBoth : openTabs });
  const isWide = width > height;
  return (
    <InvitationFrame onClose={close}>
      <View style={[styles.content, isWide && styles.sideBySide]}>
        <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
          <TilloraLogo color={COLOR_WHITE} />
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {t('onboarding.partnershipInvitation.title', names)}
          </AppText>
          <TextWithBold text={t('onboarding.partnershipInvitation.description', names)} style={styles.text} />
          <TextWithBold text={t('onboarding.partnershipInvitation.additionalDescription')} style={styles.text} />
        </ScrollView>
        <View style={[styles.buttons, isWide && styles.buttonColumn]}>
          <AppButton onPress={goOn} style={styles.button}>
            {t('onboarding.partnershipInvitation.buttons.accept')}
          </AppButton>
          <AppButton busy={saving} onPress={refuse} style={[styles.button, styles.decline]}>
            {t('onboarding.partnershipInvitation.buttons.decline')}
          </AppButton>
        </View>
      </View>
    </InvitationFrame>
  );
}

const styles = StyleSheet.create({
  notRead: { flex: 1, margin: 24, paddingBottom: 24, borderRadius: 12, backgroundColor: COLOR_WHITE },
  later: { alignSelf: 'center' },
  content: { flex: 1, width: '100%', maxWidth: 960, alignSelf: 'center', gap: 24, padding: 24, paddingTop: 0 },
  sideBySide: { flexDirection: 'row' },
  texts: { flex: 1 },
  textsContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center', color: COLOR_WHITE },
  text: { maxWidth: 480, fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLOR_WHITE },
  buttons: { alignItems: 'center', gap: 12 },
  buttonColumn: { minWidth: 340, justifyContent: 'center' },
  button: { width: '100%', maxWidth: 380, minHeight: 48 },
  decline: { borderWidth: 1, borderColor: COLOR_WHITE, backgroundColor: 'transparent' },
});
