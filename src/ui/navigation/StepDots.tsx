import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  /** Number of the current step, starting at 1. Defaults to 0, which means that no step has started. */
  activeStep?: number;
  steps?: number;
}

function getConnectorState(step: number, activeStep: number) {
  if (step === activeStep) return "current";
  return step < activeStep ? "past" : undefined;
}

/** Progress indicator with a dot for each step and lines between them. */
export const StepDots = ({ activeStep = 0, steps = 1 }: Props) => (
  <Row aria-hidden>
    {Array.from({ length: steps }, (_, index) => index + 1).map((step) => (
      <Step key={step} step={step} activeStep={activeStep} />
    ))}
  </Row>
);

const Step = ({ step, activeStep }: { step: number; activeStep: number }) => (
  <>
    {step > 1 && <Connector data-way={getConnectorState(step, activeStep)} />}
    <Dot data-reached={step <= activeStep || undefined} />
  </>
);

const { primary } = brandTheme;

const Row = styled.div({ display: "flex", alignItems: "center", width: "100%" });

const Dot = styled.span({
  boxSizing: "border-box",
  flexShrink: 0,
  width: "1rem",
  height: "1rem",
  border: `2px solid ${primary}`,
  borderRadius: "50%",
  transition: "background-color 0.3s",
  "&[data-reached]": { background: primary, "@media (forced-colors: active)": { background: "CanvasText" } },
  "&:not(:first-of-type)": { marginLeft: "auto" },
});

/**
 * Line before a dot: gray for later steps, dashed for the current step, and in the brand's color for earlier steps.
 */
const Connector = styled.span({
  flex: 1,
  height: 0,
  borderTop: `2px solid ${brandTheme.gray}`,
  "&[data-way='current']": { borderTop: `2px dashed ${primary}` },
  "&[data-way='past']": { borderTop: `2px solid ${primary}` },
});
