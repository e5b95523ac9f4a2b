import { useState } from 'react';
import { View } from 'react-native';
import {
  ActionButton,
  AddButton,
  AppButton,
  DeleteButton,
  ExpandButton,
  LightButton,
  NewRemoveButton,
  OutlinedButton,
  OutlinedPrimaryButton,
} from './buttons';
import { PrimaryButton, PrimaryLeftTextButton, PrimaryTextButton } from './floatingButtons';
import { FooterBar, FooterBarButton, FooterButton, FooterButtonRow, FooterButtons } from './footerButtons';
import { AiIcon, ListIcon } from '../icons';
import { COLOR_MAIN, COLOR_WHITE } from '../theme';

const states = (Button: typeof AppButton, label?: string) => () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
    <Button>{label}</Button>
    <Button disabled>{label}</Button>
    <Button busy>{label}</Button>
  </View>
);
const footer = { height: 210, backgroundColor: '#dfe8df' };
const save = { label: 'Save', onPress: () => undefined };
const cancel = { label: 'Cancel', onPress: () => undefined };

export default {
  AppButton: states(AppButton, 'Register harvest'),
  OutlinedButton: states(OutlinedButton, 'Select all'),
  AddButton: states(AddButton, 'New equipment'),
  DeleteButton: states(DeleteButton),
  ExpandButton: () => {
    const [expanded, setExpanded] = useState(false);
    return (
      <ExpandButton
        expanded={expanded}
        expandText="View more"
        collapseText="Hide"
        onPress={() => setExpanded(!expanded)}
      />
    );
  },
  LightButton: states(LightButton, 'Clear'),
  ActionButton: states(ActionButton, 'Connect'),
  'ActionButton, filled': () => (
    <ActionButton style={{ backgroundColor: COLOR_MAIN }} textStyle={{ color: COLOR_WHITE }}>
      Connect
    </ActionButton>
  ),
  OutlinedPrimaryButton: states(OutlinedPrimaryButton, 'Register sale'),
  NewRemoveButton: states(NewRemoveButton),
  'footer, single': () => (
    <View style={footer}>
      <FooterButtons primary={save} />
    </View>
  ),
  'footer, row': () => (
    <View style={footer}>
      <FooterButtons primary={save} secondary={cancel} />
    </View>
  ),
  'footer, disabled': () => (
    <FooterButtons inline primary={{ ...save, disabled: true }} secondary={{ ...cancel, disabled: true }} />
  ),
  'footer, stacked': () => (
    <FooterButtons inline variant="stacked">
      <FooterButtonRow>
        <AddButton>Add product</AddButton>
      </FooterButtonRow>
      <FooterButtonRow>
        <FooterButton secondary style={{ flex: 1 }}>
          Cancel
        </FooterButton>
        <FooterButton style={{ flex: 1 }}>Done</FooterButton>
      </FooterButtonRow>
    </FooterButtons>
  ),
  'footer below what scrolls': () => (
    <FooterBar>
      <FooterBarButton secondary>Decline</FooterBarButton>
      <FooterBarButton>Accept</FooterBarButton>
    </FooterBar>
  ),
  floating: () => (
    <View style={footer}>
      <PrimaryTextButton Icon={ListIcon} style={{ bottom: 88 }}>
        View list
      </PrimaryTextButton>
      <PrimaryLeftTextButton Icon={AiIcon} style={{ bottom: 16 }}>
        AI healthcheck
      </PrimaryLeftTextButton>
      <PrimaryButton />
      <PrimaryButton inverse style={{ bottom: 150 }} />
    </View>
  ),
};
