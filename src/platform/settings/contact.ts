/** In a file of their own: the dictionary names them, and scripts read that without a platform. */
export const USUAL_SUPPORT_EMAIL = 'support@tillora.example';
export const SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || USUAL_SUPPORT_EMAIL;
export const NEWS_PAGE = process.env.EXPO_PUBLIC_NEWS_PAGE || 'https://news.tillora.example';
