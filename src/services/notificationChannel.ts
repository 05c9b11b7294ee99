/** The one channel whose preferences screens edit; it covers e-mail and push together. */
export const EMAIL_PUSH_CHANNEL = 'email_push'
