import { openURL } from 'expo-linking';

export const openUrl = (url: string): Promise<unknown> => openURL(url);
