import type { ButtonProps } from './buttons';
import { FooterBar, FooterBarButton } from './footerButtons';

/** Leads on from a screen, at its foot: there a thumb reaches it, in each step of a wizard at the same place. */
export const FootButton = (props: ButtonProps) => (
  <FooterBar>
    <FooterBarButton {...props} />
  </FooterBar>
);
