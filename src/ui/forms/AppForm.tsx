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
  /** What `app.waiting` holds while the submit runs. */
  isSubmittingAction?: string | readonly string[];
  /** False for a screen that shows the submit error itself. */
  showErrorElement?: boolean;
  /** What a button outside names as its `form`; the form's name unless given. */
  id?: string;
  className?: string;
  children?: ReactNode;
}

/** A form of one page: its busy layer, the error of its submit, and its fields. */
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
    // Enter in a field gets past the overlay that keeps fingers off.
    onSubmit: (...submitted) => (selectIsSubmitting(getState()) ? undefined : onSubmit?.(...submitted)),
  });
  const isSubmitting = useSelector(selectIsSubmitting);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a form opens once
  useEffect(() => {
    dispatch(trackFormOpenAction(form, null, getAnalyticsPageInfo(window.location.pathname).name));
  }, []);

  const submit = async (event: FormEvent<HTMLFormElement>) => {
    const formElement = event.currentTarget;
    const previouslyFocused = document.activeElement;
    const errors = await handleSubmit(event);
    // What is wrong may stand out of sight, unless the screen itself has led there.
    if (errors && document.activeElement === previouslyFocused) {
      formElement.querySelector<HTMLElement>("[aria-invalid=true]")?.focus();
    }
  };

  // The form says itself what is wrong, in place of the browser.
  return provide(
    <form id={id ?? form} className={className} onSubmit={submit} noValidate>
      <LoadingOverlay display={isSubmitting} />
      {showErrorElement && <FormError error={error} formName={form} />}
      {children}
    </form>,
  );
}
