/** The actions of reCAPTCHA tokens. Sign-in and registration send theirs as a header. */
export const CustomRecaptchaActions = { GENERATE_OTP: 'GENERATE_OTP' } as const;
export const RecaptchaPredefinedLoginAction = 'login';
export const RecaptchaPredefinedSignUpAction = 'signup';
