import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../AppText';
import { ActionButton } from '../../controls/buttons';
import { AddIcon } from '../../icons';
import { InputOutlined } from '../inputs/InputOutlined';
import { FieldWrapper } from './FieldWrapper';
import { FormFooter } from './FormFooter';
import { SelectedItem } from './SelectedItem';
import { SettingsItem } from './SettingsItem';
import { SubmitInput } from './SubmitInput';
import { TextField } from './TextField';
import { TouchableField } from './TouchableField';

const LONG_WORD = 'Pflanzenschutzmittelzulassungsnummernverzeichnis';

function Labels() {
  const [labels, setLabels] = useState(['Irrigation', LONG_WORD]);
  const [text, setText] = useState('');
  const add = async () => {
    await new Promise((done) => setTimeout(done, 500));
    setLabels([...labels, text]);
    setText('');
  };
  return (
    <>
      <SubmitInput
        value={text}
        onChange={setText}
        onSubmit={add}
        placeholder="New label"
        error={labels.includes(text.trim())}
        errorText="This label exists already"
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {labels.map((label) => (
          <SelectedItem key={label} value={label} onRemove={() => setLabels(labels.filter((held) => held !== label))}>
            {label}
          </SelectedItem>
        ))}
      </View>
    </>
  );
}

function Settings({ label, ...rest }: { label: string; disabled?: boolean; hideIcon?: boolean }) {
  const [editing, setEditing] = useState(false);
  return (
    <SettingsItem label={label} editing={editing} toggleEditing={() => setEditing(!editing)} {...rest}>
      {editing ? <InputOutlined label="Name" value={label} /> : <AppText>12 kg</AppText>}
    </SettingsItem>
  );
}

export default {
  rows: () => (
    <>
      <FieldWrapper label="Name">
        <TextField placeholder="As on the label" />
      </FieldWrapper>
      <FieldWrapper label="Comment" optional appendToHeader={() => <AddIcon />}>
        <TextField multiline italics value={'First line\nSecond line\nThird line'} />
      </FieldWrapper>
      <FieldWrapper label={LONG_WORD} helperText="As on the label" spacer={false} appendToHeader={() => <AddIcon />}>
        <TouchableField value="Golden Delicious" />
      </FieldWrapper>
      <FieldWrapper label="Disabled">
        <TextField disabled editable={false} value="12.5" />
      </FieldWrapper>
      <FormFooter>
        <ActionButton>Save</ActionButton>
      </FormFooter>
    </>
  ),
  labels: Labels,
  settings: () => (
    <>
      <Settings label="Crate" />
      <Settings label={LONG_WORD} disabled />
      <Settings label="Given by the company" hideIcon />
    </>
  ),
};
