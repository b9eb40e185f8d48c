import type { ComponentProps } from "react";
import { Button } from "./Button";

/**
 * Ends a form. The focus stays in the field until then: what is wrong with a field that is left appears under it, and
 * would move the button away from the finger that is pressing it.
 */
export const SubmitButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="PRIMARY_CTA" type="submit" onMouseDown={(event) => event.preventDefault()} {...props} />
);
