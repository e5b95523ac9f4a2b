import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { AppButton } from '../controls/buttons';
import { ModalButton, ModalButtons } from './ModalButtons';
import { OverlayModal } from './OverlayModal';
import { useModalControls } from './useModalControls';

const Page = () => <View style={{ flex: 1, backgroundColor: '#dfe8df' }} />;

export default {
  Pressed: () => {
    const { visible, open, close } = useModalControls();
    return (
      <>
        <AppButton onPress={open}>Open</AppButton>
        <OverlayModal visible={visible} onRequestClose={close} title="Finish the job?">
          <AppText style={styles.text}>The track of this run ends here.</AppText>
        </OverlayModal>
      </>
    );
  },
  titled: () => (
    <>
      <Page />
      <OverlayModal visible title="What is delta T?">
        <AppText style={styles.text}>
          It says how fast a droplet evaporates: between 2 and 8 is the best time to spray. Below it drift is likely,
          above it droplets dry before they reach the leaf.
        </AppText>
      </OverlayModal>
    </>
  ),
  question: () => (
    <>
      <Page />
      <OverlayModal
        visible
        title="Delete this record?"
        footer={
          <ModalButtons>
            <ModalButton secondary>Cancel</ModalButton>
            <ModalButton>Delete</ModalButton>
          </ModalButtons>
        }
      >
        <AppText style={styles.text}>The stock goes back to what it was before.</AppText>
      </OverlayModal>
    </>
  ),
};

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24 },
});
