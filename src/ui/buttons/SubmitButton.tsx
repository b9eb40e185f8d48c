import type { ComponentProps } from "react";
import { Button } from "./Button";

/**
 * Button that submits a form. Tapping the button doesn't take focus from the current field. Otherwise, the field's
 * error could appear and push the button away from the finger before the click.
 */
export const SubmitButton = (props: ComponentProps<typeof Button>) => (
  <Button kind="PRIMARY_CTA" type="submit" onMouseDown={(event) => event.preventDefault()} {...props} />
);
