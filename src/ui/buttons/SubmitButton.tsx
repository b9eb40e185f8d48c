import type { ComponentProps } from "react";
import { Button } from "./Button";
import { keepFieldFocus } from "./keepFieldFocus";

/** Button that submits a form. */
export const SubmitButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="PRIMARY_CTA" type="submit" {...keepFieldFocus} {...props} />
);
