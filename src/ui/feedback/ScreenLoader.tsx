import { type ComponentProps, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useIntl } from '@/i18n';
import { useHasLasted } from '@/lib/useHasLasted';
import { AppText } from '../AppText';
import { NotLoadedPicture } from '../brand/illustrations/states';
import { AppButton, type ButtonProps } from '../controls/buttons';
import { CenterView } from '../layout';
import { EmptyPlace } from './EmptyPlace';
import { Spinner } from './Spinner';
import { COLOR_BORDER_LIGHT, COLOR_TEXT_LIGHT } from '../theme';

type ViewProps = ComponentProps<typeof View>;
type TextLoaderProps = ViewProps & { textStyle?: StyleProp<TextStyle> };

/** A spinner with a caption. */
const TextLoader = ({ children, textStyle, ...rest }: TextLoaderProps) => (
  <View {...rest}>
    <Spinner />
    <AppText style={[styles.caption, textStyle]}>{children}</AppText>
  </View>
);

type ScreenLoaderProps = ViewProps & {
  title?: string;
  /** Anything truthy: loading has failed. */
  error?: unknown;
  onRetry?: () => Promise<unknown>;
  /** Offered after a failure, and to whoever has waited long. */
  onSignOut?: () => void;
  signOutProcessing?: boolean;
  children?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
};

const LONG_WAIT_MS = 10_000;

/** Stands in for a screen whose data has not arrived: a spinner, or what to do after a failure. */
export function ScreenLoader({
  title,
  error,
  onRetry,
  onSignOut,
  signOutProcessing,
  children,
  style = styles.screen,
  textStyle,
  ...rest
}: ScreenLoaderProps) {
  const { t } = useIntl();
  // Another failure than the one being retried shows at once.
  const [retriedError, setRetriedError] = useState<unknown>();
  const isLoading = !error || error === retriedError;
  const takesLong = useHasLasted(LONG_WAIT_MS, isLoading);
  const signOutButton = onSignOut && (
    <GreyButton onPress={onSignOut} disabled={signOutProcessing}>
      {t('labels.signOut')}
    </GreyButton>
  );
  const retry = async () => {
    setRetriedError(error);
    await onRetry?.().catch(() => undefined); // the failure view says it all
    setRetriedError(undefined);
  };
  return (
    <CenterView testID="screenLoader" {...rest} style={style}>
      {isLoading ? (
        <>
          <TextLoader testID="loader" textStyle={textStyle}>
            {title}
          </TextLoader>
          {takesLong && signOutButton && <View style={styles.buttons}>{signOutButton}</View>}
        </>
      ) : (
        <EmptyPlace
          Picture={style === styles.screen ? NotLoadedPicture : undefined}
          message={
            <AppText accessibilityRole="alert" style={[styles.failure, textStyle]}>
              {t('errors.api.message')}
            </AppText>
          }
        >
          <View style={styles.buttons}>
            {onRetry && (
              <GreyButton onPress={retry} testID="retryButton">
                {t('labels.retry')}
              </GreyButton>
            )}
            {signOutButton}
          </View>
        </EmptyPlace>
      )}
      {children}
    </CenterView>
  );
}

const GreyButton = (props: ButtonProps) => (
  <AppButton {...props} underlayColor="#cfccdc" style={styles.button} textStyle={styles.buttonLabel} />
);

const styles = StyleSheet.create({
  caption: { marginTop: 20, color: COLOR_TEXT_LIGHT, textAlign: 'center' },
  screen: { flex: 1 },
  failure: { fontSize: 18, color: COLOR_TEXT_LIGHT, textAlign: 'center' },
  buttons: { flexDirection: 'row', marginTop: 20 },
  button: { marginHorizontal: 4, backgroundColor: COLOR_BORDER_LIGHT },
  buttonLabel: { color: COLOR_TEXT_LIGHT },
});
