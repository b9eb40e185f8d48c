/** Ways to reset the password. The numbers are the values of the radio buttons. */
export const RESET_OPTIONS = { EMAIL: 0, SECURITY_QUESTIONS: 1, CODE: 2 };
