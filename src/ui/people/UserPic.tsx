import { Image } from 'expo-image';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { AppText } from '../AppText';
import { AvatarIcon } from '../icons';
import { CenterView } from '../layout';
import { COLOR_BLACK_38, getInk } from '../theme';
import { useIsCramped } from '../windowSize';

export type Person = {
  id: string;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  profileImage?: { path: string } | null;
};

/** The name to show for somebody: what he is called, or else his e-mail address. */
export const formatUserName = (firstName?: string | null, lastName?: string | null, email?: string | null): string =>
  `${firstName ?? ''} ${lastName ?? ''}`.trim() || email || '';

export const COLORS_PALETTE = (
  '#f44237 #e91c63 #9c27ae #673ab7 #3f52b5 #2096f3 #03a9f4 #01bcd4 ' +
  '#009688 #4cae51 #7cb342 #afb42a #f9a825 #ff8f01 #f57b01 #f4511e'
).split(' ');

/** The same colour for an id on every device. */
export function generateColorById(id: string | number): string {
  const text = String(id);
  const digits = /^\s*(\d+)/.exec(text)?.[1];
  // Personal identity numbers of a registry may begin with a letter.
  const key = digits ? Number(digits) : [...text].reduce((sum, character) => sum + character.charCodeAt(0), 0);
  return COLORS_PALETTE[key % COLORS_PALETTE.length];
}

type UserPicProps = ComponentProps<typeof View> & {
  user: Person;
  size?: number;
  /** Gives the colour in place of the user's own id. */
  assignedAccountId?: string | null;
};

/** The first character as people see it: some are written with several codes. */
const getInitial = (name?: string | null): string => [...(name?.trim() ?? '')][0]?.toUpperCase() ?? '';

export const getInitials = ({ firstName, lastName }: Person): string => getInitial(firstName) + getInitial(lastName);

/** Somebody's picture, else his initials, else a person. */
export function UserPic({ user, size: fullSize = 24, assignedAccountId, style, ...rest }: UserPicProps) {
  const size = useIsCramped() ? Math.min(fullSize, Math.max(24, fullSize / 2)) : fullSize; // the name beside it comes first
  const [brokenPicture, setBrokenPicture] = useState<string>();
  const initials = getInitials(user);
  const picture = user.profileImage?.path;
  const hasPicture = !!picture && picture !== brokenPicture;
  const circle = { width: size, height: size, borderRadius: size };
  const backgroundColor = generateColorById(assignedAccountId ?? user.id);
  const hasCircle = hasPicture || !!initials;
  return (
    <CenterView {...rest} style={[circle, hasCircle && { backgroundColor }, style]}>
      {hasPicture ? (
        <Image
          source={picture}
          accessibilityLabel=""
          contentFit="cover"
          onError={() => setBrokenPicture(picture)}
          style={[circle, styles.picture]}
        />
      ) : initials ? (
        <AppText
          weight="bold"
          aria-hidden
          allowFontScaling={false}
          style={[styles.initials, { fontSize: Math.round(size / 2.4), color: getInk(backgroundColor) }]}
        >
          {initials}
        </AppText>
      ) : (
        <AvatarIcon width={size} height={size} color={COLOR_BLACK_38} />
      )}
    </CenterView>
  );
}

const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
  initials: { textAlign: 'center' },
});
