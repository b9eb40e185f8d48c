import type { ComponentProps } from "react";
import { Button } from "../buttons/Button";

/** Button that helps to fill in a form, e.g. by copying an address. It doesn't submit the form. */
export const FullWidthSecondaryButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="SECONDARY_CTA" type="button" buttonWidth="100%" {...props} />
);
