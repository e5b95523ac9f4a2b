import { inLanguage, readTable } from '../../tables';

/** The languages of the app, in the order of the table below. */
const LANGUAGES = ['en', 'nb', 'de', 'nl', 'es', 'fr', 'it', 'pl', 'ro', 'bg', 'ru', 'vi'];

const TABLE = `
  verify     | Verify your email / Bekreft e-posten din / Bestätige deine E-Mail / Bevestig je e-mailadres / Verifica tu correo electrónico / Vérifiez votre e-mail / Verifica la tua e-mail / Potwierdź swój e-mail / Confirmă-ți adresa de e-mail / Потвърдете имейла си / Подтвердите адрес эл. почты / Xác minh email của bạn
  verifyText | Open this link to tell us that the address is yours. / Åpne denne lenken for å bekrefte at adressen er din. / Öffne diesen Link, um zu bestätigen, dass die Adresse dir gehört. / Open deze link om te bevestigen dat het adres van jou is. / Abre este enlace para confirmar que la dirección es tuya. / Ouvrez ce lien pour confirmer que cette adresse est la vôtre. / Apri questo link per confermare che l'indirizzo è tuo. / Otwórz ten link, aby potwierdzić, że to twój adres. / Deschide acest link pentru a confirma că adresa este a ta. / Отворете тази връзка, за да потвърдите, че адресът е ваш. / Откройте эту ссылку, чтобы подтвердить, что это ваш адрес. / Mở liên kết này để xác nhận địa chỉ này là của bạn.
  invite     | You are invited to {farm} / Du er invitert til {farm} / Einladung zu {farm} / Uitnodiging voor {farm} / Invitación a {farm} / Invitation : {farm} / Invito in {farm} / Zaproszenie: {farm} / Invitație la {farm} / Покана за {farm} / Приглашение: {farm} / Lời mời vào {farm}
  inviteText | {name} works with you there. Sign in with this address. / {name} jobber sammen med deg der. Logg inn med denne adressen. / {name} arbeitet dort mit dir. Melde dich mit dieser Adresse an. / {name} werkt daar met je samen. Log in met dit adres. / {name} trabaja allí contigo. Inicia sesión con esta dirección. / {name} y travaille avec vous. Connectez-vous avec cette adresse. / {name} lavora lì con te. Accedi con questo indirizzo. / {name} pracuje tam z tobą. Zaloguj się tym adresem. / {name} lucrează acolo cu tine. Conectează-te cu această adresă. / {name} работи там с вас. Влезте с този адрес. / {name} работает там с вами. Войдите с этим адресом. / {name} làm việc với bạn ở đó. Hãy đăng nhập bằng địa chỉ này.
`;

const TEXTS = new Map(readTable(TABLE).map(([key, texts]) => [key, texts.split(' / ')]));

/** A mail's subject and text in the language of who reads it, else in English */
export function mailIn(
  locale: string | null | undefined,
  about: 'verify' | 'invite',
  values: Record<string, string> = {},
) {
  const write = (key: string) =>
    inLanguage(TEXTS.get(key)!, LANGUAGES, locale).replace(/\{(\w+)\}/g, (_, name: string) => values[name]);
  return { subject: write(about), text: write(`${about}Text`) };
}
