import type { ComponentProps } from "react";
import { Button } from "../buttons/Button";

/** Helps to fill in a form and doesn't send it. */
export const FullWidthSecondaryButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="SECONDARY_CTA" type="button" buttonWidth="100%" {...props} />
);
