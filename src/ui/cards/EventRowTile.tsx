import styled from "@emotion/styled";
import type { MouseEventHandler, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { RoundButton } from "../buttons/RoundButton";
import { WarningIcon } from "../icons/WarningIcon";
import { ownProps } from "../layout/ownProps";
import { Body2, H5, ScreenReaderOnly } from "../text/Typography";
import { EventActionButton, type EventButton } from "./EventActionButton";
import { type EventTag, EventTags } from "./EventTags";

interface Props {
  time: string;
  /** The title. */
  name: string;
  content?: ReactNode;
  tags?: readonly EventTag[];
  /** Says that the entry has changed. */
  alertMsg?: string;
  alertHandler?: MouseEventHandler;
  eventButton?: EventButton;
  hideEventButton?: boolean;
}

const Row = styled(
  "div",
  ownProps("hasButton"),
)<{ hasButton: boolean }>(({ hasButton }) => {
  const button = hasButton ? " button" : "";
  const columns = (time: string) => ({
    gridTemplateColumns: `${time} minmax(0, 1fr)${hasButton ? " min(2.5rem, 12vw)" : ""}`,
  });
  return {
    display: "grid",
    gap: "10px",
    width: "100%",
    gridTemplateAreas: `"time mainContent${button}" "alert mainContent${button}"`,
    gridTemplateRows: "auto 1fr",
    ...columns("min(3.5rem, 20vw)"),
    [`@media ${brandTheme.devices.tablet}`]: columns("4.5rem"),
  };
});

const AlertButton = styled(RoundButton)({
  gridArea: "alert",
  alignSelf: "end",
  width: "22px",
  height: "22px",
  background: "none",
  color: brandTheme.errorColor,
  "&::after": { content: '""', position: "absolute", inset: "-11px" },
});

/** An entry of a day: a ship event, a reservation, an excursion. */
export function EventRowTile({ time, name, content, tags, alertMsg, alertHandler, ...action }: Props) {
  const eventButton = action.hideEventButton ? undefined : action.eventButton;
  return (
    <Row hasButton={!!eventButton}>
      <Body2 color="graphite" margin="0" style={{ gridArea: "time" }} data-cy="time">
        {time}
      </Body2>
      {alertMsg && (
        <AlertButton borderless type="button" onClick={alertHandler} data-cy="event-alert-button">
          <ScreenReaderOnly component="span">{alertMsg}</ScreenReaderOnly>
          <WarningIcon />
        </AlertButton>
      )}
      <div style={{ gridArea: "mainContent", overflowWrap: "anywhere" }}>
        <EventTags tags={tags} />
        <H5 margin="0 0 .2rem 0" data-cy="title">
          {name}
        </H5>
        {content}
      </div>
      {eventButton && <EventActionButton {...eventButton} />}
    </Row>
  );
}
