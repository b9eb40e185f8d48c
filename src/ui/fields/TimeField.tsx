import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Renders a time of day of a form, chosen on the phone's own clock. */
export const TimeField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="time" />;
