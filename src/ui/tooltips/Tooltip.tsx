import { cloneElement, type ReactElement, useId, useState } from "react";
import { TooltipBubble, type TooltipPlacement } from "./TooltipBubble";

interface Props {
  title: string;
  placement?: TooltipPlacement;
  /** The trigger, an element that can take the focus. */
  children: ReactElement<{ "aria-describedby"?: string }>;
}

/** Shows its title while the pointer or the focus is on the trigger. */
export function Tooltip({ title, placement, children }: Props) {
  const [open, setOpen] = useState(false);
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const id = useId();
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches what happens to the trigger inside
    <span
      ref={setAnchor}
      style={{ display: "inline-block" }}
      onMouseEnter={() => setOpen(true)}
      onMouseLeave={() => setOpen(false)}
      onFocus={() => setOpen(true)}
      onBlur={() => setOpen(false)}
      onKeyDown={({ key }) => key === "Escape" && setOpen(false)}
    >
      {cloneElement(children, { "aria-describedby": open ? id : undefined })}
      <TooltipBubble id={id} title={title} anchor={anchor} open={open} layer={{ placement, role: "tooltip" }} />
    </span>
  );
}
