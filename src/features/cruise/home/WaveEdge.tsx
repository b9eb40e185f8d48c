import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { edgeToEdgeStyles } from "#ui/layout/safeArea";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";

/** Animated waves at the bottom of a colored header. They stop soon after the page has opened. */
export const WaveEdge = () => (
  <Edge aria-hidden="true">
    {[0.25, 0.45, 1].map((opacity, layer) => (
      <Wave
        key={opacity}
        viewBox="0 0 1600 40"
        preserveAspectRatio="none"
        style={{ opacity, animationDelay: `${-layer}s` }}
      >
        <path
          transform={`translate(${layer * -90} ${layer * 5})`}
          d="M0 16C67 4 133 4 200 16S333 28 400 16S533 4 600 16S733 28 800 16S933 4 1000 16S1133 28 1200 16S1333 4 1400 16S1533 28 1600 16S1733 4 1800 16V40H0z"
        />
      </Wave>
    ))}
  </Edge>
);

const drift = keyframes({ from: { transform: "translateX(-12.5%)" } });

const Edge = styled.div({
  ...edgeToEdgeStyles,
  position: "relative",
  height: "28px",
  overflow: "hidden",
  // In high-contrast mode, the header has no background, so hide the waves.
  "@media (forced-colors: active)": { display: "none" },
});

const Wave = styled.svg({
  position: "absolute",
  left: 0,
  bottom: -1,
  width: "max(180%, 1600px)",
  height: "100%",
  fill: brandTheme.white,
  animation: `${drift} 7s cubic-bezier(0.1, 0.6, 0.3, 1) backwards`,
  [`@media ${reducedMotionQuery}`]: { animation: "none" },
});
