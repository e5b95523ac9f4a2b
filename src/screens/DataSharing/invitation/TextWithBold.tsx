import type { ComponentProps } from 'react';
import { AppText } from '@/ui/AppText';

const SPAN = /(<bold>.*?<\/bold>)/;

/** A text of the dictionary with "<bold>…</bold>" in it. */
export const TextWithBold = ({
  text,
  ...rest
}: Omit<ComponentProps<typeof AppText>, 'children'> & { text: string }) => (
  <AppText {...rest}>
    {text.split(SPAN).map((piece, index) =>
      index % 2 ? (
        <AppText key={index} weight="bold" style={rest.style}>
          {piece.replaceAll(/<\/?bold>/g, '')}
        </AppText>
      ) : (
        piece
      ),
    )}
  </AppText>
);
