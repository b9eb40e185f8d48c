import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import pinReset from "#brand/images/pinReset.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { Button } from "#ui/buttons/Button";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { MinHeightPage, PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { focusRing } from "#ui/styles/focusRing";
import { Body1 } from "#ui/text/Typography";
import { CrewGuestPicker } from "./CrewGuestPicker";
import { selectTodayItinerary } from "./selectors";
import { TodayItineraryBanner } from "./TodayItineraryBanner";

const ON_SHIP_STATES: (FeatureState | null)[] = [
  FEATURE_STATES.NO_NETWORK_AUTH,
  FEATURE_STATES.ON_SHIP_NO_MATCH,
  FEATURE_STATES.ON_SHIP_AUTH,
];

/** Home page for crew members. */
export function CrewLanding() {
  usePageTitle("Crew");
  const dispatch = useDispatch();
  const isOnShip = ON_SHIP_STATES.includes(useSelector(selectUserFeatureState));
  const hasTodayItinerary = !!useSelector(selectTodayItinerary);
  useEffect(() => {
    if (!hasTodayItinerary) dispatch(refreshCruiseItinerary());
  }, [hasTodayItinerary, dispatch]);
  if (!isOnShip) return "CREW LANDING PAGE ONLY ACCESSIBLE ON SHIP";
  if (hasTodayItinerary) return <CrewHome />;
  return (
    <>
      <LoadingOverlay display />
      <MinHeightPage />
    </>
  );
}

const CrewHome = () => {
  const { CREW_SHOREX_BOOKING } = useSelector(selectFeatureFlags);
  return (
    <PageContainer data-component-id="on-cruise-home">
      <PageColumn>
        <TodayItineraryBanner />
        <CrewGuestPicker />
        {CREW_SHOREX_BOOKING && (
          <ButtonLink kind="SECONDARY_CTA" to="/crew/shorex">
            Crew shorex
          </ButtonLink>
        )}
        <ResetTile to="/crew/password-reset">
          <img src={pinReset} alt="" />
          <Body1 component="span" color="white" textTransform="capitalize">
            <FormattedMessage {...appMessages.guestPasswordResetPageTitle} />
          </Body1>
        </ResetTile>
        <Button kind="PRIMARY_CTA" type="button" onClick={() => window.location.assign("/crew/index.html")}>
          Old Crew App
        </Button>
      </PageColumn>
    </PageContainer>
  );
};

/** Link with a picture. Its label is on a dark band at the bottom. */
const ResetTile = styled(Link)({
  position: "relative",
  display: "block",
  height: "11rem",
  maxWidth: "100%",
  aspectRatio: "16 / 9",
  overflow: "hidden",
  borderRadius: "4px",
  background: brandTheme.primary,
  ...focusRing,
  "& > img": { display: "block", width: "100%", height: "100%", objectFit: "cover" },
  "& > span": { position: "absolute", inset: "auto 0 0", padding: "0.5rem 0.75rem", background: "rgba(0, 0, 0, 0.5)" },
});
