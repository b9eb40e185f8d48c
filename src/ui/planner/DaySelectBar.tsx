import styled from "@emotion/styled";
import type { ComponentProps, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { NativeSelect } from "../fields/NativeSelect";
import { ItineraryDayTimes } from "./ItineraryDayTimes";

interface Props extends ComponentProps<typeof NativeSelect> {
  day: ComponentProps<typeof ItineraryDayTimes>["itineraryDay"];
  /** Button next to the dropdown. */
  button?: ReactNode;
  /** Content next to the ship's port times. */
  note?: ReactNode;
}

/** Bar below the app's header, with a dropdown for the day and the ship's port times on that day. */
export const DaySelectBar = ({ day, button, note, ...select }: Props) => (
  <Bar>
    <Row>
      <NativeSelect {...select} transparent showLabel={false} />
      {button}
    </Row>
    <DayDetails>
      <ItineraryDayTimes itineraryDay={day} />
      {note}
    </DayDetails>
  </Bar>
);

const Bar = styled.div({
  padding: "0 1.5rem 0.75rem",
  background: brandTheme.headerBackground,
  color: brandTheme.white,
  "& > *": { maxWidth: "37rem", margin: "0 auto" },
  // Align the selected day with the port times below.
  "& .field": { marginLeft: "-12px" },
  "& .select": { minHeight: "44px" },
});

const Row = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr) auto", alignItems: "center" });

const DayDetails = styled.div({ display: "flex", flexWrap: "wrap", justifyContent: "space-between", gap: "0 1rem" });
