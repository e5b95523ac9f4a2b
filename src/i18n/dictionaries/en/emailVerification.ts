/**
 * Asks for a click on the link in an email and offers to send it again. The minutes in
 * `resendEmailTime` are fixed, so {{time}} has to be seconds below 60 with two digits: "09" gives
 * "00:09", a bare 9 would give "00:9". `subTitle` breaks off where the email address follows.
 */
export const emailVerification = {
  title: 'Verify your email',
  subTitle: 'We have sent an email to',
  description: 'Please check your email and click the link to verify your email',
  resendEmail: 'Resend email',
  emailWasSent: 'Additional verification message has been sent to your email',
  resendEmailTime: 'Resend email in 00:{{time}}',
  verifyNow: 'Verify now',
};
