import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl, type TextKey } from '@/i18n';
import { AppText } from '../AppText';
import {
  ChevronRightIcon,
  FieldsFocusedIcon,
  HarvestIcon,
  HomeIcon,
  HoursIcon,
  JobsIcon,
  NotesFocusedIcon,
  ProductInventoryIcon,
  SalesIcon,
  type Icon,
} from '../icons';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN, COLOR_WHITE, elevation } from '../theme';
import {
  calculateCenterCirclePosition,
  calculateCirclePosition,
  CIRCLE_DIAMETER,
  CIRCLE_RADIUS,
  ONE_ELEMENT_SIZE,
  type OnboardingComponentSchema,
  type OnboardingElementType,
  type OnboardingSchemaElement,
} from './schema';

interface Feature {
  Icon: Icon;
  nameKey: TextKey;
  /** Stands where the translated name would not fit its disc */
  name: string;
}

const CONTENT: Record<OnboardingElementType, Feature> = {
  fields: { Icon: FieldsFocusedIcon, nameKey: 'fields.tabName', name: 'Fields' },
  jobs: { Icon: JobsIcon, nameKey: 'jobs.tabName', name: 'Jobs' },
  harvest: { Icon: HarvestIcon, nameKey: 'harvest.tabName', name: 'Harvest' },
  notes: { Icon: NotesFocusedIcon, nameKey: 'notes.tabName', name: 'Notes' },
  hours: { Icon: HoursIcon, nameKey: 'timesheets.tabName', name: 'Hours' },
  sales: { Icon: SalesIcon, nameKey: 'sales.tabName', name: 'Sales' },
  storage: { Icon: HomeIcon, nameKey: 'inventory.tabName', name: 'Storage' },
  productInventory: { Icon: ProductInventoryIcon, nameKey: 'productInventory.tabName', name: 'Product Inventory' },
};

/** A small map of the app's features, with the one that is being introduced highlighted. */
export const OnboardingComponent = ({ type, elements }: OnboardingComponentSchema) =>
  type === 'line' ? <OnboardingLineComponent elements={elements} /> : <OnboardingCircleComponent elements={elements} />;

type Elements = Pick<OnboardingComponentSchema, 'elements'>;

const OnboardingLineComponent = ({ elements }: Elements) => (
  <View style={styles.line}>
    {elements.map(({ type, active, textStyle, iconStyle }, index) => (
      <View key={type} style={styles.lineItem}>
        {index > 0 && <ChevronRightIcon width={16} height={16} color={COLOR_BLACK_60} style={styles.chevron} />}
        <OnboardingCircleElement type={type} active={active} textStyle={textStyle} iconStyle={iconStyle} />
      </View>
    ))}
  </View>
);

const OnboardingCircleComponent = ({ elements }: Elements) => (
  <View style={styles.circleFrame}>
    <View style={styles.circle}>
      {elements.map((element) => (
        <OnboardingCircleItem key={element.type} {...element} />
      ))}
    </View>
  </View>
);

function OnboardingCircleItem({ type, active, center, degrees, textStyle, iconStyle }: OnboardingSchemaElement) {
  if (center) return <OnboardingCircleElement type="fields" active={active} style={calculateCenterCirclePosition()} />;
  if (degrees === undefined) return null;
  return (
    <>
      <OnboardingCircleElement
        type={type}
        active={active}
        style={calculateCirclePosition(degrees)}
        textStyle={textStyle}
        iconStyle={iconStyle}
      />
      {/* Turns about the circle's centre, so only the half towards the disc has a colour. */}
      <View style={[styles.spoke, { transform: [{ rotate: `${degrees}deg` }] }]}>
        <View style={[styles.spokeHalf, { backgroundColor: active ? COLOR_MAIN : COLOR_BLACK_12 }]} />
      </View>
    </>
  );
}

type DiscProps = Omit<OnboardingSchemaElement, 'center' | 'degrees'> & { style?: StyleProp<ViewStyle> };

function OnboardingCircleElement({ type, active, style, textStyle, iconStyle }: DiscProps) {
  const { t, currentLocale } = useIntl();
  const { Icon, nameKey, name } = CONTENT[type];
  const color = active ? COLOR_MAIN : COLOR_BLACK_60;
  // The names of these two languages were made to fit a disc.
  const isTranslated = currentLocale === 'de' || currentLocale === 'es';
  return (
    <View style={[styles.disc, style, active && elevation(4)]}>
      <Icon color={color} style={iconStyle} />
      <AppText weight="bold" allowFontScaling={false} style={[styles.name, { color }, textStyle]}>
        {isTranslated ? t(nameKey) : name}
      </AppText>
    </View>
  );
}

const SPOKE_HEIGHT = 2;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', width: '100%' },
  lineItem: { flexDirection: 'row', alignItems: 'center' },
  chevron: { marginHorizontal: 8 },
  circleFrame: { alignItems: 'center', padding: ONE_ELEMENT_SIZE / 2 },
  circle: { width: CIRCLE_DIAMETER, height: CIRCLE_DIAMETER },
  spoke: {
    position: 'absolute',
    left: 0,
    top: CIRCLE_RADIUS - SPOKE_HEIGHT / 2,
    width: CIRCLE_DIAMETER,
    height: SPOKE_HEIGHT,
    alignItems: 'flex-end',
  },
  spokeHalf: { width: CIRCLE_RADIUS, height: SPOKE_HEIGHT },
  disc: {
    ...elevation(2),
    zIndex: 1,
    width: ONE_ELEMENT_SIZE,
    height: ONE_ELEMENT_SIZE,
    borderRadius: ONE_ELEMENT_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_WHITE,
  },
  name: { marginTop: 6, marginBottom: 4, fontSize: 13, lineHeight: 14, textAlign: 'center' },
});
