export const redirectUri = 'tillora://signed-in';
