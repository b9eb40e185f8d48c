/** For a form's error line: the passwordless service's words as they are. */
export const toWidgetFormError = (error: unknown) => ({
  error: (error as { message?: string } | null)?.message ?? String(error),
  values: {},
  skipProcessError: true,
});
