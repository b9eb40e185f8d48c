import { type FormEvent, type ReactNode, useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { type NamedFormOptions, useNamedForm } from "#forms/useNamedForm";
import { trackFormOpenAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { FormError } from "./FormError";

interface AppFormProps<Values extends object> extends NamedFormOptions<Values> {
  /** Action type (or types) that `app.waiting` contains while the form is being submitted. */
  isSubmittingAction?: string | readonly string[];
  /** Whether to show the last submission's error above the fields. Defaults to true. */
  showErrorElement?: boolean;
  /**
   * Id of the form element, e.g. for the `form` attribute of a submit button outside the form. Defaults to the form's
   * name.
   */
  id?: string;
  className?: string;
  children?: ReactNode;
}

/**
 * Form that shows a loading overlay while it is being submitted, and an error above its fields if the submission fails.
 */
export function AppForm<Values extends object>({
  isSubmittingAction = [],
  showErrorElement = true,
  id,
  className,
  children,
  onSubmit,
  ...options
}: AppFormProps<Values>) {
  const { form } = options;
  const { dispatch, getState } = useStore<RootState>();
  const selectIsSubmitting = (state: RootState) => selectIsWaitingForAny(state, [isSubmittingAction].flat());
  const { handleSubmit, provide, error } = useNamedForm<Values>({
    ...options,
    // While the form is being submitted, the overlay blocks taps but not the Enter key. Prevent the guest from
    // submitting the form again until the response arrives.
    onSubmit: (...submitted) => (selectIsSubmitting(getState()) ? undefined : onSubmit?.(...submitted)),
  });
  const isSubmitting = useSelector(selectIsSubmitting);

  // biome-ignore lint/correctness/useExhaustiveDependencies: report the form to analytics only when it opens
  useEffect(() => {
    dispatch(trackFormOpenAction(form, null, getAnalyticsPageInfo(window.location.pathname).name));
  }, []);

  const submit = async (event: FormEvent<HTMLFormElement>) => {
    const formElement = event.currentTarget;
    const previouslyFocused = document.activeElement;
    const errors = await handleSubmit(event);
    // The first invalid field may be out of view, so focus it. Skip this if the screen has already moved focus.
    if (errors && document.activeElement === previouslyFocused) {
      formElement.querySelector<HTMLElement>("[aria-invalid=true]")?.focus();
    }
  };

  // `noValidate`: the form shows its own error messages instead of the browser's.
  return provide(
    <form id={id ?? form} className={className} onSubmit={submit} noValidate>
      <LoadingOverlay display={isSubmitting} />
      {showErrorElement && <FormError error={error} formName={form} />}
      {children}
    </form>,
  );
}
