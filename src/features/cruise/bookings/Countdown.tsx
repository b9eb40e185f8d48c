import styled from "@emotion/styled";
import { memo, type ReactNode } from "react";
import { BodyDisplay, CTA } from "#ui/text/Typography";

export interface TimeUnitEntry {
  /** Defaults to the unit's name. */
  label?: string;
  unit: "DAYS" | "HOURS" | "MINUTES" | "SECONDS";
  value: number | string;
}

interface Props {
  label?: ReactNode;
  timeUnits: TimeUnitEntry[];
}

const Units = styled.div({
  display: "flex",
  flexWrap: "wrap",
  gap: "0.5rem",
  alignItems: "center",
  justifyContent: "space-around",
  marginTop: "0.5rem",
  textAlign: "center",
});

export const Countdown = memo(function Countdown({ label, timeUnits }: Props) {
  return (
    <div>
      <CTA textTransform="uppercase" margin="0">
        {label}
      </CTA>
      <Units>
        {timeUnits.map(({ label: name, unit, value }) => (
          <div key={unit}>
            <BodyDisplay margin="0 0 0.5rem">{value}</BodyDisplay>
            <CTA margin="0">{name || unit}</CTA>
          </div>
        ))}
      </Units>
    </div>
  );
});
