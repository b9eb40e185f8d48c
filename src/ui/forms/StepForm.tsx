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
  /** This and the next four come from the `useNamedForm` of the screen, whose `provide` goes around this form. */
  form: string;
  handleSubmit: (event: SyntheticEvent) => Promise<ErrorsByField | undefined>;
  invalid: boolean;
  submitting: boolean;
  error?: unknown;
  /** Called with each submit, before anything else. */
  focusOnErrors?: () => void;
  /** Called with each focus and each key in the form. */
  onFormInteraction?: () => void;
  children?: ReactNode;
}

/** When a step is refused, the first of these fields that has an error gets the focus. */
const FOCUS_ORDER = ["username", "password", "firstName", "lastName", "month", "day", "year", "cabinNumber"];

function focusFirstError(errors: ErrorsByField) {
  const name = FOCUS_ORDER.find((field) => field in errors);
  // A field's id is its name, except for the password.
  if (name) focusField(name === "password" ? "new-password" : name);
}

/** One page of a form of several steps. */
export function StepForm({
  form,
  handleSubmit,
  invalid,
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
    event.preventDefault();
    event.stopPropagation();
    focusOnErrors?.();
    if (footer.activeStep >= footer.stepsLength - 1) dispatch(formActions.startSubmit(form));
    const errors = await handleSubmit(event);
    // What is wrong with the form as a whole stands above it, also after a second press.
    if (errors?._error) scrollToTop();
    if (invalid && errors) focusFirstError(errors);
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
