import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import type { Product } from '@/farm/products/data';
import { ProductImages } from '@/farm/products/ProductImages';
import { formatRate } from '@/farm/products/treatmentTexts';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { EditIcon } from '@/ui/icons';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

type ProductShortProps = { product: Product; onExpand: () => void };

/** A product with its uses. The pencil opens it. */
export function ProductShort({ product, onExpand }: ProductShortProps) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.title}>
          {product.images?.map(({ id, path }) => (
            <Image key={id} source={path} accessibilityLabel="" style={styles.picture} />
          ))}
          <AppText weight="bold" numberOfLines={1} style={styles.name}>
            {product.name}
          </AppText>
          <ProductImages
            productCountry={product.governmentProductSpec?.country}
            libraryImage={product.library?.company?.image?.path}
          />
        </View>
        {product.treatments?.map((treatment) => (
          <AppText key={treatment.id} style={styles.treatment}>
            {formatRate(treatment, t)}
          </AppText>
        ))}
      </View>
      <Touchable accessibilityLabel={`${t('labels.edit')} ${product.name}`} hitSlop={hitSlop(16)} onPress={onExpand}>
        <EditIcon color={COLOR_BLACK_60} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  picture: { width: 24, height: 24 },
  name: { flexShrink: 1, fontSize: 16 },
  treatment: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
