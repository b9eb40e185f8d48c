import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { CheckmarkIcon } from "../icons/CheckmarkIcon";
import { Body3 } from "../text/Typography";

interface Props {
  /** Labels of the steps. */
  steps: readonly string[];
  /** Index of the current step, starting at 0. */
  activeStep: number;
  maxWidth?: string;
}

/** Progress indicator for a form with several steps. */
export const Stepper = ({ steps, activeStep, maxWidth = "400px" }: Props) => (
  <List style={{ maxWidth }}>
    {steps.map((label, index) => (
      <Step
        key={label}
        data-reached={index <= activeStep || undefined}
        aria-current={index === activeStep ? "step" : undefined}
      >
        <StepMark aria-hidden>{index < activeStep && <CheckmarkIcon />}</StepMark>
        <Body3 component="span" color="secondary" bold={index === activeStep} fontSize="min(0.75rem, 4vw)">
          {label}
        </Body3>
      </Step>
    ))}
  </List>
);

const { primary, white } = brandTheme;

const List = styled.ol({
  display: "flex",
  boxSizing: "border-box",
  width: "100%",
  minWidth: "250px",
  margin: "0 auto",
  padding: 0,
  overflow: "hidden",
  listStyle: "none",
});

const Step = styled.li({
  position: "relative",
  flex: 1,
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: "0.35rem",
  textAlign: "center",
  // Line from the previous step. It fills with color when the guest reaches this step.
  "&:not(:first-of-type)::before, &:not(:first-of-type)::after": {
    content: '""',
    position: "absolute",
    top: "11px",
    left: "-50%",
    right: "calc(50% + 2px)",
    height: "2px",
    background: primary,
    opacity: 0.25,
  },
  "&:not(:first-of-type)::after": {
    opacity: 1,
    scale: "0 1",
    transformOrigin: "left",
    transition: "scale 0.4s cubic-bezier(0.19, 1, 0.22, 1)",
  },
  "&[data-reached]::after": { scale: "1 1 !important" },
  "@media (prefers-reduced-motion: reduce)": { "&::after": { transition: "none !important" } },
});

const StepMark = styled.span({
  position: "relative",
  zIndex: 1,
  boxSizing: "border-box",
  display: "grid",
  placeItems: "center",
  width: "25px",
  height: "25px",
  border: `2px solid ${primary}`,
  borderRadius: "50%",
  background: white,
  color: white,
  transition: "background-color 0.3s",
  "[data-reached] > &": {
    background: primary,
    "@media (forced-colors: active)": { background: "CanvasText", color: "Canvas" },
  },
  "& > svg": { width: "15px", height: "15px", strokeWidth: 3 },
});
