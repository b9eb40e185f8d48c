import styled from "@emotion/styled";
import type { ElementType, MouseEventHandler, ReactNode } from "react";
import { Link } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { EventActionButton, type EventActionButtonProps } from "#ui/buttons/EventActionButton";
import { RoundButton } from "#ui/buttons/RoundButton";
import { WarningIcon } from "#ui/icons/WarningIcon";
import { focusRing } from "#ui/styles/focusRing";
import { touchArea } from "#ui/styles/touchArea";
import { Body2, H5, ScreenReaderOnly } from "#ui/text/Typography";
import { type EventTag, EventTags } from "./EventTags";

interface Props {
  time: string;
  /** Title of the row. */
  name: string;
  /** HTML element for the title, e.g. "h2". */
  component?: ElementType;
  /** Path of the page that opens when the guest taps the row outside its buttons. */
  link?: string;
  content?: ReactNode;
  tags?: readonly EventTag[];
  /** Label of the alert button, e.g. "Event change alert". Without it, there is no alert button. */
  alertMsg?: string;
  alertHandler?: MouseEventHandler;
  eventButton?: EventActionButtonProps;
  hideEventButton?: boolean;
}

const Row = styled.div({ position: "relative", display: "flex", alignItems: "center", gap: "10px" });

/** With large text, the details wrap below the time. */
const Details = styled.div({ display: "flex", flexWrap: "wrap", flex: 1, minWidth: 0, gap: "0.25rem 10px" });

const Aside = styled.div({
  flex: "0 0 4.5rem",
  display: "flex",
  flexDirection: "column",
  alignItems: "flex-start",
  justifyContent: "space-between",
});

const MainContent = styled.div({ flex: "1 1 min(8.5rem, 100%)", minWidth: 0, overflowWrap: "break-word" });

const RowLink = styled(Link)({
  color: "inherit",
  textDecoration: "none",
  "&::after": { content: '""', position: "absolute", inset: 0 },
  "&:focus-visible": { outline: "none" },
  "&:focus-visible::after": focusRing["&:focus-visible"],
});

const AlertButton = styled(RoundButton)({
  width: "22px",
  height: "22px",
  color: brandTheme.errorColor,
  zIndex: 1, // above the row's link
  ...touchArea,
});

/** Row for an event, a reservation or an excursion. */
export function EventRowTile({
  time,
  name,
  component = "h5",
  link,
  content,
  tags,
  alertMsg,
  alertHandler,
  eventButton,
  hideEventButton,
}: Props) {
  return (
    <Row>
      <Details>
        <Aside>
          <Body2 color="graphite" margin="0" data-cy="time">
            {time}
          </Body2>
          {alertMsg && (
            <AlertButton borderless type="button" onClick={alertHandler} data-cy="event-alert-button">
              <ScreenReaderOnly component="span">{alertMsg}</ScreenReaderOnly>
              <WarningIcon />
            </AlertButton>
          )}
        </Aside>
        <MainContent>
          <EventTags tags={tags} />
          <H5 component={component} margin="0 0 .2rem 0" data-cy="title">
            {link ? <RowLink to={link}>{name}</RowLink> : name}
          </H5>
          {content}
        </MainContent>
      </Details>
      {eventButton && !hideEventButton && <EventActionButton {...eventButton} />}
    </Row>
  );
}
