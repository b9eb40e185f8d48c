import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { NETWORK_STATES } from "#core/states";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { H3 } from "#ui/text/Typography";

interface Props {
  text: MessageDescriptor;
  button: MessageDescriptor;
  route: string;
  isForSignedIn: boolean;
}

/** Card that asks the guest to sign in or to add a booking. Only shown while the app is connected to the cloud. */
function HomePrompt({ text, button, route, isForSignedIn }: Props) {
  const openLink = useLinkHandler();
  const isSignedIn = useSelector(selectIsAuthenticated);
  const { PRE_NO_CRUISE_V2 } = useSelector(selectFeatureFlags);
  const isConnectedToCloud = useSelectorWhenNetworkKnown(selectNetworkState) === NETWORK_STATES.CLOUD;
  if (isSignedIn !== isForSignedIn || !PRE_NO_CRUISE_V2 || !isConnectedToCloud) return null;
  return (
    <Card>
      <H3 component="p" margin="0" style={{ flex: "99 1 12rem" }}>
        <FormattedMessage {...text} />
      </H3>
      <Button
        kind={isForSignedIn ? "SECONDARY_CTA" : "PRIMARY_CTA"}
        buttonWidth="auto"
        style={{ flex: "1 1 auto" }}
        onClick={() => openLink(route)}
      >
        <FormattedMessage {...button} />
      </Button>
    </Card>
  );
}

export const HomeMissingBookingPrompt = () => (
  <HomePrompt
    text={appMessages.missingABooking}
    button={appMessages.addABooking}
    route="/account/bookings/missing"
    isForSignedIn
  />
);

export const HomeLoginPrompt = () => (
  <HomePrompt
    text={appMessages.viewYourAccountDetails}
    button={appMessages.logIn}
    route="/landing"
    isForSignedIn={false}
  />
);

/** If the text and the button don't fit in one row, the button fills the second row. */
const Card = styled(BaseCard)({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "center",
  gap: "1rem",
  padding: "1.25rem 1.5rem",
});
