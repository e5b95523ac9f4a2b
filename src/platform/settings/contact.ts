/** In a file of their own: the dictionary names them, and scripts read that without a platform. */
export const USUAL_SUPPORT_EMAIL = 'support@tillora.example';
export const USUAL_SUPPORT_CHAT_NUMBER = '+44 7700 900418';
export const SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || USUAL_SUPPORT_EMAIL;
/** To which growers write when the register has no farm for them: as they read it, with its country code first */
export const SUPPORT_CHAT_NUMBER = process.env.EXPO_PUBLIC_SUPPORT_CHAT_NUMBER || USUAL_SUPPORT_CHAT_NUMBER;
export const NEWS_PAGE = process.env.EXPO_PUBLIC_NEWS_PAGE || 'https://news.tillora.example';
