import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import type { CountryCodeEnum } from '@/core/schema/enums';
import { getInitialsFromString } from '@/lib/text';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { generateColorById } from '@/ui/people/UserPic';
import { COLOR_MAIN, COLOR_NEUTRAL_90, getInk } from '@/ui/theme';
import australianProduct from '../../../assets/images/australianProduct.png';
import austriaProduct from '../../../assets/images/austriaProduct.png';
import canadaProduct from '../../../assets/images/canadaProduct.png';
import germanyProduct from '../../../assets/images/germanyProduct.png';
import italianProduct from '../../../assets/images/italianProduct.png';
import logoUkProducts from '../../../assets/images/logoUkProducts.png';
import spainProduct from '../../../assets/images/spainProduct.png';
import switzerlandProduct from '../../../assets/images/switzerlandProduct.png';
import usProduct from '../../../assets/images/usProduct.png';

/** The marks of the official catalogues, by country */
const COUNTRY_IMAGES: Record<CountryCodeEnum, number> & Record<string, number | undefined> = {
  DE: germanyProduct,
  CH: switzerlandProduct,
  AT: austriaProduct,
  ES: spainProduct,
  AU: australianProduct,
  IT: italianProduct,
  US: usProduct,
  CA: canadaProduct,
  GB: logoUkProducts,
};

type SourceImageProps = {
  size?: number;
  /** Where a catalogue is from */
  country?: string | null;
  /** The address of a partner's picture */
  image?: string | null;
  /** A partner without a picture shows his initials. */
  company?: { id: string; name?: string | null } | null;
  /** His initials without a colour of his own: there is no other partner to tell him from. */
  isAlone?: boolean;
};

/** The mark of one source of products; nothing for one without a mark */
export function SourceImage({ size = 24, country, image, company, isAlone = false }: SourceImageProps) {
  const source = image ?? COUNTRY_IMAGES[country ?? ''];
  const square = { width: size, height: size };
  if (source)
    return (
      <Image source={source} accessibilityLabel={company?.name ?? country ?? ''} contentFit="contain" style={square} />
    );
  if (!company?.name) return null;
  const backgroundColor = isAlone ? COLOR_NEUTRAL_90 : generateColorById(company.id);
  return (
    <CenterView style={[square, { borderRadius: size, backgroundColor }]}>
      <AppText
        weight="bold"
        aria-hidden
        allowFontScaling={false}
        style={{ fontSize: Math.round(size / 2.4), color: isAlone ? COLOR_MAIN : getInk(backgroundColor) }}
      >
        {getInitialsFromString(company.name)}
      </AppText>
    </CenterView>
  );
}

type ProductImagesProps = {
  productCountry?: string | null;
  libraryImage?: string | null;
  companyName?: string | null;
  companyId?: string | null;
};

/** Tells where a product comes from: an official catalogue, a partner, or both */
export const ProductImages = ({ productCountry, libraryImage, companyName, companyId }: ProductImagesProps) => (
  <View style={styles.row}>
    <SourceImage country={productCountry} />
    <SourceImage image={libraryImage} company={companyId ? { id: companyId, name: companyName } : null} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
});
