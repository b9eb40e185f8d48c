import type { Ref } from "react";
import { Body2 } from "../text/Typography";
import { FieldErrorText } from "./FieldErrorText";

interface FieldHelperTextProps {
  error?: unknown;
  touched?: boolean;
  errorRef?: Ref<HTMLElement>;
}

/** What is wrong with a field, once the guest has been there. */
export function FieldHelperText({ error, touched, errorRef }: FieldHelperTextProps) {
  return (
    <div aria-live="polite">
      {touched && !!error && (
        <Body2 component="span" color="error" margin="0" data-testid="helperText" ref={errorRef}>
          <FieldErrorText error={error} />
        </Body2>
      )}
    </div>
  );
}
