/** Ways to a new password, by the values of their radio buttons. */
export const RESET_OPTIONS = { EMAIL: 0, SECURITY_QUESTIONS: 1, CODE: 2 };
