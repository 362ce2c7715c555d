/** Names of the actions that a reCAPTCHA token is for; sign-in and registration tell them as a header. */
export const CustomRecaptchaActions = { GENERATE_OTP: 'GENERATE_OTP' } as const;
export const RecaptchaPredefinedLoginAction = 'login';
export const RecaptchaPredefinedSignUpAction = 'signup';
