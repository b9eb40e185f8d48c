import { type ComponentProps, cloneElement, type ReactElement, useId, useState } from "react";
import { TooltipBubble } from "./TooltipBubble";

interface Props extends Pick<ComponentProps<typeof TooltipBubble>, "title" | "placement"> {
  /** Element that shows the tooltip on hover and focus. It must be focusable. */
  children: ReactElement<{ "aria-describedby"?: string }>;
}

/** Tooltip that is visible while its child element is hovered or focused. */
export function Tooltip({ children, ...bubble }: Props) {
  const [open, setOpen] = useState(false);
  const id = useId();
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the span only listens to events from its child
    <span
      style={{ position: "relative", display: "inline-block" }}
      onMouseEnter={() => setOpen(true)}
      onMouseLeave={() => setOpen(false)}
      onFocus={() => setOpen(true)}
      onBlur={() => setOpen(false)}
      onKeyDown={({ key }) => key === "Escape" && setOpen(false)}
    >
      {cloneElement(children, { "aria-describedby": open ? id : undefined })}
      {open && <TooltipBubble {...bubble} id={id} role="tooltip" />}
    </span>
  );
}
