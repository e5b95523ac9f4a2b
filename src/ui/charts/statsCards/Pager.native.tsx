import { Children, useEffect, useRef } from 'react';
import { View } from 'react-native';
import PagerView from 'react-native-pager-view';
import type { PagerProps } from './Pager.web';

export function Pager({ children, page, onPageChange, style }: PagerProps) {
  const pager = useRef<PagerView>(null);
  const settledPage = useRef(page);

  useEffect(() => {
    if (page !== settledPage.current) pager.current?.setPage(page);
  }, [page]);

  return (
    <PagerView
      ref={pager}
      initialPage={page}
      onPageSelected={({ nativeEvent }) => {
        settledPage.current = nativeEvent.position;
        onPageChange(nativeEvent.position);
      }}
      style={style}
    >
      {Children.map(children, (child, i) => (
        <View key={i}>{child}</View>
      ))}
    </PagerView>
  );
}
