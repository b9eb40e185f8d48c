import styled from "@emotion/styled";
import { type ButtonHTMLAttributes, type ComponentType, useLayoutEffect } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { CheckmarkIcon } from "../icons/CheckmarkIcon";
import { CloseIcon } from "../icons/CloseIcon";
import type { IconProps } from "../icons/createIcon";
import { PlusIcon } from "../icons/PlusIcon";
import { suppressDoubleTap } from "../overlays/strayTaps";
import { touchArea } from "../styles/touchArea";
import { ScreenReaderOnly } from "../text/Typography";
import { RoundButton } from "./RoundButton";

type EventTileAction = "ADD" | "CHECKMARK" | "PENDING" | "REMOVE";

export interface EventActionButtonProps extends Omit<ButtonHTMLAttributes<HTMLButtonElement>, "type"> {
  type: EventTileAction;
  /** Label for screen readers. */
  label: string;
  /** Whether the button's action is still running. Until it finishes, the button keeps focus but ignores clicks. */
  isBusy?: boolean;
}

interface ActionStyle {
  Icon: ComponentType<IconProps>;
  color: string;
  background: string;
}

const { primary, secondary, lightGray, checkMarkIconColor } = brandTheme;

const actionStyles: Record<EventTileAction, ActionStyle> = {
  ADD: { Icon: PlusIcon, color: primary, background: lightGray },
  CHECKMARK: { Icon: CheckmarkIcon, color: checkMarkIconColor, background: secondary },
  PENDING: { Icon: CheckmarkIcon, color: primary, background: "none" },
  REMOVE: { Icon: CloseIcon, color: primary, background: "none" },
};

/** Round button that adds an event to the guest's itinerary or removes it. */
export function EventActionButton({ type, label, isBusy, onClick, ...attributes }: EventActionButtonProps) {
  const { Icon, color, background } = actionStyles[type];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a double tap must not add an event and then remove it
  useLayoutEffect(suppressDoubleTap, [type]);
  return (
    <ActionButton
      borderless
      type="button"
      aria-label={label}
      aria-disabled={isBusy || undefined}
      {...attributes}
      onClick={isBusy ? undefined : onClick}
      style={{ background }}
    >
      <ScreenReaderOnly component="span">{label}</ScreenReaderOnly>
      <Icon color={color} width="18" height="18" strokeWidth="2.25" />
    </ActionButton>
  );
}

const ActionButton = styled(RoundButton)({
  width: "min(2.5rem, 12vw)",
  height: "min(2.5rem, 12vw)",
  "&[aria-disabled=true]": { opacity: 0.4 },
  ...touchArea,
});
