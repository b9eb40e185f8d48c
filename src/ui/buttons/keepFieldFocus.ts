import type { MouseEvent } from "react";

/**
 * Props for a control below a form's fields. Tapping the control doesn't take focus from the current field. Otherwise,
 * the field's error could appear and push the control away from the finger before the click.
 */
export const keepFieldFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
