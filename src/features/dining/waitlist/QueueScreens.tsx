import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { generatePath } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { WAITLIST_STATES } from "#core/states";
import { formatFullName, toTitleCase } from "#core/text";
import { cancelXDiningReservation } from "#state/actions/dining";
import { routerPush } from "#state/actions/router";
import type { WaitlistData } from "#state/RootState";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { Divider } from "#ui/layout/boxes";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { NativeModal } from "#ui/overlays/NativeModal";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { fetchUserBookingsAction, getWaitlistStatusAction } from "../actions";
import { QueueDetails } from "./QueueDetails";
import { useWaitlistData } from "./useWaitlistData";
import { toWaitlistRequest } from "./waitlistRules";
import { formatEstimatedWait, formatOrdinal } from "./waitTimes";

const { EXPIRED, REMOVED_FROM_WAITLIST } = WAITLIST_STATES;

/** Screen for a guest on the waitlist, with the position and the estimated wait time. */
export function AddedToWaitlistScreen() {
  const { formatMessage } = useIntl();
  const { queue, restaurant, lead, table } = useWaitlistData();
  const [isConfirmOpen, setIsConfirmOpen] = useState(false);
  const dispatch = useDispatch();
  const isLeaving = useIsWaitingFor([cancelXDiningReservation.type]);
  useFetchWaitlistPosition(table ? undefined : queue);

  // The table may become ready while this screen is open.
  if (table) return <TableReadyScreen />;
  if (!queue || !restaurant) return null;
  const { bookingId, waitlistPosition, estimatedWaitTime } = queue.response;
  const position = formatOrdinal(waitlistPosition);
  const leaveWaitlistIfConfirmed = (code?: number) => {
    setIsConfirmOpen(false);
    if (code === DIALOG_BUTTON.FIRST && bookingId) dispatch(cancelXDiningReservation({ bookingId }));
  };
  return (
    <Screen>
      <H1 margin="0">{formatMessage(appMessages.addedToWaitlistTitle)}</H1>
      <QueueDetails queue={queue} restaurant={restaurant} requestedFor={lead ? formatFullName(lead) : ""} />
      <Divider />
      <div>
        {position && (
          <Body1 align="center" color="secondary" bold>
            {formatMessage(appMessages.waitlistPosition, { position })}
          </Body1>
        )}
        <Body2 align="center">{formatMessage(appMessages.waitlistBasis)}</Body2>
      </div>
      {estimatedWaitTime !== undefined && estimatedWaitTime !== "" && (
        <Body1 align="center">
          {formatMessage(appMessages.waitlistCardEstimatedWaitTime)}: <b>{formatEstimatedWait(estimatedWaitTime)}</b>
        </Body1>
      )}
      <Body2 align="center">{formatMessage(appMessages.waitlistNotificationMessage)}</Body2>
      <Divider />
      <LeaveButton kind="text_link" type="button" onClick={() => setIsConfirmOpen(true)}>
        {formatMessage(appMessages.leaveWaitlist)}
      </LeaveButton>
      <NativeModal
        isOpen={isConfirmOpen}
        type="CONFIRM"
        message={formatMessage(appMessages.leaveWaitlistConfirmation)}
        buttons={{ ok: { label: formatMessage(appMessages.leaveWaitlist) } }}
        onButtonPress={leaveWaitlistIfConfirmed}
      />
      {isLeaving && <LoadingOverlay display />}
    </Screen>
  );
}

/** Updates the position on the waitlist once per visit, as soon as the waitlist entry is known. */
function useFetchWaitlistPosition(queue: WaitlistData | undefined) {
  const dispatch = useDispatch();
  const hasFetchedRef = useRef(false);
  useEffect(() => {
    if (hasFetchedRef.current || !queue?.response.bookingId) return;
    if (!queue.action.restaurantKey || !queue.action.selectedGuests) return;
    hasFetchedRef.current = true;
    dispatch(getWaitlistStatusAction(toWaitlistRequest(queue)));
  }, [queue, dispatch]);
}

const joinCapitalized = (...names: (string | undefined)[]) =>
  toTitleCase(
    names
      .map((name) => name?.trim())
      .filter(Boolean)
      .join(" "),
  );

/** Screen for a guest whose table is ready. The guest shows it to the staff, who then seat the party. */
export function TableReadyScreen() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { queue, restaurant, lead, table } = useWaitlistData();
  const hasTable = !!table;
  // While the guest waits, only their place in the queue is updated. Load the bookings to get the table number.
  useEffect(() => {
    if (!hasTable) dispatch(fetchUserBookingsAction());
  }, [dispatch, hasTable]);
  if (!queue || !restaurant) return null;
  const title = lead?.title?.trim().replace(/\.$/, "");
  const guestName = [title && `${toTitleCase(title)}.`, joinCapitalized(lead?.lastName)].filter(Boolean).join(" ");
  return (
    <Screen>
      <H1 margin="0">{formatMessage(appMessages.tableReadyTitle, { guestName })}</H1>
      {!!table && (
        <Table>
          {formatMessage(appMessages.table)} <b>{table}</b>
        </Table>
      )}
      <Body1>{formatMessage(appMessages.tableReadyHoldTimeMessage)}</Body1>
      <Divider />
      <QueueDetails
        queue={queue}
        restaurant={restaurant}
        requestedFor={joinCapitalized(lead?.firstName, lead?.lastName)}
      />
    </Screen>
  );
}

interface WaitlistEndedProps {
  screen: typeof EXPIRED | typeof REMOVED_FROM_WAITLIST;
  onClose: () => void;
}

/** Screen for a guest who is no longer on the waitlist. */
export function WaitlistEndedScreen({ screen, onClose }: WaitlistEndedProps) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const restaurantKey = useWaitlistData().queue?.action.restaurantKey;
  const [title, message] =
    screen === EXPIRED
      ? [appMessages.tableExpiredTitle, appMessages.tableExpiredMessage]
      : [appMessages.removedFromWaitlistTitle, appMessages.removedFromWaitlistMessage];
  const createExitHandler = (path: string) => () => {
    onClose();
    dispatch(routerPush(path));
  };
  const diningPath = restaurantKey ? generatePath("/dining/:restaurantKey", { restaurantKey }) : "/diningAndDrinks";
  return (
    <Screen>
      <H1 align="center" margin="0">
        {formatMessage(title)}
      </H1>
      <Body1 align="center">{formatMessage(message)}</Body1>
      <ButtonRow>
        <Button kind="PRIMARY_CTA" type="button" onClick={createExitHandler(diningPath)}>
          {formatMessage(appMessages.goToDiningPage)}
        </Button>
        <Button kind="SECONDARY_CTA" type="button" onClick={createExitHandler("/")}>
          {formatMessage(appMessages.backToHome)}
        </Button>
      </ButtonRow>
    </Screen>
  );
}

const Screen = styled.div({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1.25rem" });

const LeaveButton = styled(Button)({ "&&": { justifySelf: "center", color: brandTheme.errorColor } });

const Table = styled.p({
  margin: 0,
  padding: "1rem",
  borderRadius: "6px",
  background: brandTheme.backgroundColorPrimary,
  color: brandTheme.primary,
  fontSize: "1.25rem",
  textAlign: "center",
  "& b": { display: "block", fontSize: "3rem", lineHeight: 1.1 },
});

const ButtonRow = styled.div({ display: "flex", flexWrap: "wrap", justifyContent: "center", gap: "0.75rem" });
