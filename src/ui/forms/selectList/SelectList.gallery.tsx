import { useState } from 'react';
import { View } from 'react-native';
import type { SelectItem, Selection } from './logic';
import { SelectList } from './SelectList';

const LONG_WORD = 'Pflanzenschutzmittelzulassungsnummernverzeichnis';
const items: SelectItem[] = Array.from({ length: 2000 }, (_, index) => ({
  id: String(index),
  label: index === 3 ? LONG_WORD : `Product ${index}`,
}));
const sections = Array.from({ length: 40 }, (_, index) => ({
  title: `Section ${index}`,
  items: items.slice(index * 50, index * 50 + 50),
}));

function List({ data, ...rest }: any) {
  const [selected, setSelected] = useState<Selection>(new Map());
  const [query, setQuery] = useState('');
  const found = query ? items.filter(({ label }) => label.toLowerCase().includes(query)) : data;
  return (
    <View style={{ height: 560 }}>
      <SelectList
        data={found}
        selected={selected}
        setSelected={setSelected}
        canSelectAll
        onSearch={setQuery}
        {...rest}
      />
    </View>
  );
}

export default {
  sections: () => <List data={sections} refetch={() => new Promise((done) => setTimeout(done, 1000))} />,
  single: () => <List data={items} isMultiple={false} canSelectAll={false} />,
  few: () => <List data={items.slice(0, 4)} hasNextPage />,
};
