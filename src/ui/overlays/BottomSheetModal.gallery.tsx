import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { BottomSheetModal, SheetScrollView, SheetView } from './BottomSheetModal';
import { AppButton } from '../controls/buttons';
import { Divider } from '../layout';

const products = ['Copper oxide', 'Calcium nitrate', 'Sulphur', 'Potassium soap', 'Seaweed extract', 'Iron chelate'];
const rows = [...products, ...products, ...products, ...products].map((name, index) => (
  <View key={index}>
    <AppText style={styles().row}>
      {index + 1}. {name}
    </AppText>
    <Divider />
  </View>
));

function Sheet(props: Partial<Parameters<typeof BottomSheetModal>[0]>) {
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <AppButton onPress={() => setOpen(true)}>Open</AppButton>
      <BottomSheetModal isOpen={isOpen} onClose={() => setOpen(false)} {...props}>
        {props.children ?? <SheetScrollView>{rows}</SheetScrollView>}
      </BottomSheetModal>
    </>
  );
}

export default {
  whole: () => <Sheet />,
  stops: () => <Sheet snapPoints={['60%', '90%']} showCloseButton />,
  sized: () => (
    <Sheet enableDynamicSizing snapPoints={[]} showCloseButton>
      <SheetView>{rows.slice(0, 4)}</SheetView>
    </Sheet>
  ),
  sizedOrWhole: () => (
    <Sheet enableDynamicSizing>
      <SheetScrollView>{rows.slice(0, 8)}</SheetScrollView>
    </Sheet>
  ),
};

function styles() {
  return StyleSheet.create({ row: { padding: 16, fontSize: 16 } });
}
