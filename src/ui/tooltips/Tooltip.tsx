import { type ComponentProps, cloneElement, type ReactElement, useId, useState } from "react";
import { TooltipBubble } from "./TooltipBubble";

interface Props extends Pick<ComponentProps<typeof TooltipBubble>, "title" | "placement"> {
  /** The trigger, an element that can take the focus. */
  children: ReactElement<{ "aria-describedby"?: string }>;
}

/** Shows its title while the pointer or the focus is on the trigger. */
export function Tooltip({ children, ...bubble }: Props) {
  const [open, setOpen] = useState(false);
  const id = useId();
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches what happens to the trigger inside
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
