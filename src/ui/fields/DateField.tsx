import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Renders a date of a form, chosen in the phone's own calendar. */
export const DateField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="date" />;
