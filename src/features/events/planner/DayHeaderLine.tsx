import styled from "@emotion/styled";
import type { DateTime } from "luxon";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { capitalizeAfterParenthesis, toTitleCaseKeepParenthesis } from "#core/text";
import { formatTime } from "#core/time";
import { fetchPorts } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectPortById } from "#state/selectors/cruise";
import type { ItineraryDay } from "#state/selectors/itinerary";
import { itineraryPortInfoModalActions } from "#state/slices/modals";
import { Button } from "#ui/buttons/Button";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { PortInfoContent } from "#ui/planner/PortInfoContent";
import { Body3, H3 } from "#ui/text/Typography";
import { selectItineraryPortInfoOpen } from "../selectors";

interface Props {
  day: ItineraryDay;
  isLandTour: boolean;
}

/** Row with one of the day's ports, or "At sea", and the ship's arrival and departure times. */
export function DayHeaderLine({ day, isLandTour }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { atSea, portCode, dayDescription = "", embarkDay, disembarkDay } = day;
  const [port] = useSelector((state: RootState) => selectPortById(state, portCode));
  const isPortMissing = !port && !!portCode;
  useEffect(() => {
    if (isPortMissing) dispatch(fetchPorts(portCode));
  }, [isPortMissing, portCode, dispatch]);

  // A day with two ports has two of these rows, but the store has only one flag for the dialog. Remember whether this
  // row opened it.
  const [isOpenedHere, setIsOpenedHere] = useState(false);
  const isOpen = useSelector(selectItineraryPortInfoOpen) && isOpenedHere;
  const setOpen = (open: boolean) => {
    setIsOpenedHere(open);
    dispatch(itineraryPortInfoModalActions.setModalState(open));
  };

  const label = formatMessage(appMessages.viewPortInfo);
  const { arrivalTime, departureTime, allAboardTime } = day;
  const formatTimeLine = (message: MessageDescriptor, time?: DateTime | null) =>
    time ? formatMessage(message, { time: formatTime(time) }) : undefined;
  const times = [
    embarkDay ? undefined : formatTimeLine(appMessages.arrivingTime, arrivalTime),
    disembarkDay || allAboardTime ? undefined : formatTimeLine(appMessages.departingTime, departureTime),
    formatTimeLine(appMessages.allAboardTime, allAboardTime),
  ].filter((line) => line !== undefined);
  const name = isLandTour ? toTitleCaseKeepParenthesis(dayDescription) : capitalizeAfterParenthesis(dayDescription);
  return (
    <div>
      <Name>
        <H3 component="h2" margin="0" color="inherit">
          {name}
        </H3>
        {port && Object.keys(port.data).length > 0 && (
          <Button kind="icon" type="button" aria-label={label} title={label} onClick={() => setOpen(true)}>
            <AboutIcon />
          </Button>
        )}
      </Name>
      {!atSea && times.length > 0 && (
        <Times>
          {times.map((text) => (
            <Body3 key={text} component="span" color="inherit">
              {text}
            </Body3>
          ))}
        </Times>
      )}
      {port && (
        <FullScreenDialog open={isOpen} onClose={() => setOpen(false)} noPadding label={name}>
          <PortInfoContent portInfo={port} dayInfo={{ isAtSea: atSea, isLandTour }} />
        </FullScreenDialog>
      )}
    </div>
  );
}

const Name = styled.div({ display: "flex", alignItems: "center", gap: "0.5rem" });

const Times = styled.div({ display: "flex", flexWrap: "wrap", gap: "0 1rem", marginTop: "0.25rem" });
