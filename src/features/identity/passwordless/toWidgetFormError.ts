/** Converts an error from the passwordless service for `FormError`, which shows the service's message unchanged. */
export const toWidgetFormError = (error: unknown) => ({
  error: (error as { message?: string } | null)?.message ?? String(error),
  values: {},
  skipProcessError: true,
});
