import type { ComponentProps } from "react";
import { Button } from "./Button";

/** Ends a form. */
export const SubmitButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="PRIMARY_CTA" type="submit" {...props} />
);
