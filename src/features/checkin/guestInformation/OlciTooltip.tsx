import type { ComponentProps } from "react";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";

/** Tooltip that opens to the left of its icon. */
export const OlciTooltip = (props: ComponentProps<typeof InteractiveTooltip>) => (
  <InteractiveTooltip {...props} PopperProps={{ placement: "left", ...props.PopperProps }} />
);
