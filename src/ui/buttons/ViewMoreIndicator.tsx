import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { ChevDownIcon } from "../icons/ChevDownIcon";
import { focusRing } from "../styles/focusRing";
import { Body2 } from "../text/Typography";
import type { TextColor } from "../text/textColors";
import { type ClickHandler, getClickableProps } from "./getClickableProps";

interface Props {
  label?: string;
  "aria-label"?: string;
  color?: TextColor;
  onClick?: ClickHandler;
  /** Number of chevrons. */
  length?: number;
  /** Fade-in time of each chevron, in seconds. */
  duration?: number;
}

/** Label above animated chevrons, which shows that there is more content further down. */
export function ViewMoreIndicator({ label, color, onClick, length = 3, duration = 1, "aria-label": name }: Props) {
  return (
    <Box>
      <Label
        role="button"
        color={color}
        aria-label={name ?? label}
        title={name ?? label ?? "view more"}
        {...getClickableProps(onClick)}
      >
        {label}
      </Label>
      <Chevrons aria-hidden style={{ height: `${length + 1}rem` }}>
        {Array.from({ length }, (_, index) => (
          <ChevDownIcon
            // biome-ignore lint/suspicious/noArrayIndexKey: chevrons differ only in their position
            key={index}
            style={{
              top: `${index}rem`,
              animationDuration: `${duration}s`,
              animationDelay: `${(index * duration) / length - duration}s`,
            }}
          />
        ))}
      </Chevrons>
    </Box>
  );
}

const fadeIn = keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });

const Box = styled.div({ display: "flex", flexDirection: "column", alignItems: "center", textAlign: "center" });

const Label = styled(Body2)({ cursor: "pointer", ...focusRing });

const Chevrons = styled.div({
  position: "relative",
  width: "2rem",
  color: brandTheme.shorex.bookingConfirmation.icon,
  "& > svg": {
    position: "absolute",
    left: 0,
    width: "2rem",
    height: "2rem",
    animation: `${fadeIn} ease-in-out infinite alternate`,
  },
  "@media (prefers-reduced-motion: reduce)": { "& > svg": { animation: "none" } },
});
