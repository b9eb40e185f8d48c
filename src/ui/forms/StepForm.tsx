import { type ReactNode, type SyntheticEvent, useEffect } from "react";
import { useDispatch } from "react-redux";
import { formActions } from "#forms/formActions";
import type { ErrorsByField } from "#forms/formState";
import { useScrollAnchor } from "../hooks/useScrollAnchor";
import { FormColumn } from "../layout/columns";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { FormError } from "./FormError";
import { focusField } from "./focusField";
import { StepFooter, type StepFooterProps } from "./StepFooter";

interface StepFormProps extends StepFooterProps {
  /**
   * `form`, `handleSubmit`, `submitting` and `error` come from `useNamedForm`. The screen must wrap this form in the
   * hook's `provide`.
   */
  form: string;
  handleSubmit: (event: SyntheticEvent) => Promise<ErrorsByField | undefined>;
  submitting: boolean;
  error?: unknown;
  /**
   * Announces the form's current errors to screen readers. Called whenever the guest submits the form, before it is
   * validated. `StepForm` itself moves the focus.
   */
  focusOnErrors?: () => void;
  /** Called when a field receives focus, and when a key is released in the form. */
  onFormInteraction?: () => void;
  children?: ReactNode;
}

/**
 * After a failed submission, the first of these fields with an error receives focus. If none of them has an error, the
 * first invalid field on the page does.
 */
const stepFormFocusOrder = ["username", "password", "firstName", "lastName", "month", "day", "year", "cabinNumber"];

function focusFirstError(errors: ErrorsByField, formElement: Element) {
  const firstInvalidField = stepFormFocusOrder.find((field) => field in errors);
  // A field's id is its name, except for the password.
  if (firstInvalidField) focusField(firstInvalidField === "password" ? "new-password" : firstInvalidField);
  // An error that applies to the whole form is shown at the top, and has already taken focus.
  else if (!errors._error) formElement.querySelector<HTMLElement>("[aria-invalid=true]")?.focus();
}

/** Form for a single step of a multi-step process, such as registration. */
export function StepForm({
  form,
  handleSubmit,
  submitting,
  error,
  focusOnErrors,
  onFormInteraction,
  children,
  ...footer
}: StepFormProps) {
  const dispatch = useDispatch();
  const [scrollToTop, Top] = useScrollAnchor();
  useEffect(() => {
    if (error) scrollToTop();
  }, [error, scrollToTop]);

  const submit = async (event: SyntheticEvent) => {
    const formElement = event.currentTarget;
    event.preventDefault();
    event.stopPropagation();
    focusOnErrors?.();
    const isLastStep = footer.activeStep >= footer.stepsLength - 1;
    // The last step sends the form to the server, so show a spinner instead of the form. The form returns if the
    // validation fails, or if the request fails and its epic dispatches `stopSubmit`.
    if (isLastStep) dispatch(formActions.startSubmit(form));
    const errors = await handleSubmit(event);
    // `_error` applies to the whole form and is shown at the top. Scroll there after each failed submission, even if
    // the error hasn't changed.
    if (errors?._error) scrollToTop();
    if (errors) focusFirstError(errors, formElement);
  };

  if (submitting) return <LoadingOverlay display />;
  return (
    <form data-testid={form} onSubmit={submit} onFocus={onFormInteraction} onKeyUp={onFormInteraction} noValidate>
      <FormColumn>
        <Top />
        <FormError error={error} formName={form} />
        {children}
      </FormColumn>
      <StepFooter {...footer} />
    </form>
  );
}
