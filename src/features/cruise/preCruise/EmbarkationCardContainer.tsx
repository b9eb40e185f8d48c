import styled from "@emotion/styled";
import { useState } from "react";
import { useSelector } from "react-redux";
import { useDirectionApps } from "#native/directions";
import { selectBookingVoyage, selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectNextBookingDisembark, selectToday, selectUserIsPreCruise } from "#state/selectors/bookings";
import { BaseCard } from "#ui/cards/BaseCard";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DirectionsSheet } from "./DirectionsSheet";
import { EmbarkationCard } from "./EmbarkationCard";
import { useNextBoardingPasses } from "./useNextBoardingPasses";

/** Embarkation card and the sheet with directions. Shown before the voyage and on its first day. */
export function EmbarkationCardContainer() {
  const openLink = useLinkHandler();
  const { EMBARKATION_CARD } = useSelector(selectFeatureFlags);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const booking = useSelector(selectNextBookingDisembark);
  const today = useSelector(selectToday)?.toFormat("yyyyMMdd");
  const voyageGuests = useSelector(selectBookingVoyage);
  const user = useSelector(selectCurrentUser);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const { bookingNumber, sailDate } = booking ?? {};
  const hasNotSailed = !!sailDate && (!today || today <= sailDate);
  const shouldShowCard = !!EMBARKATION_CARD && !!booking && (isPreCruise || hasNotSailed);
  const { passes, isLoading } = useNextBoardingPasses(shouldShowCard ? bookingNumber : undefined);
  const [pass] = passes;

  const location = [pass?.embarkPort, pass?.embarkPier].filter(Boolean).join(" ");
  const { availableApps, isLoading: areAppsLoading, openInApp } = useDirectionApps(isSheetOpen ? location : undefined);
  if (!shouldShowCard) return null;
  if (!pass) {
    return isLoading ? (
      <LoadingCard>
        <LoadingOverlay display />
      </LoadingCard>
    ) : null;
  }
  const musterId = voyageGuests.find((entry) => entry.bookingNumber === pass.bookingNumber)?.musterId;
  // `voyageGuests` is only loaded ashore. If the guest first signs in on board, use the ship's data.
  const userMusterStation = user?.bookingNumber === pass.bookingNumber ? user?.musterStation : undefined;
  return (
    <>
      <EmbarkationCard
        stateroom={pass.stateroomNumber}
        musterStation={musterId || userMusterStation}
        embarkPort={pass.embarkPort ?? ""}
        embarkPier={pass.embarkPier ?? ""}
        onViewBoardingPass={() => openLink("/account/boardingPass")}
        onDirectionsClick={() => setIsSheetOpen(!!location)}
      />
      <DirectionsSheet
        isOpen={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        availableApps={availableApps}
        isLoading={areAppsLoading}
        location={location}
        onAppSelect={async (app) => {
          const { success, error } = await openInApp(app);
          if (!success) console.error("Failed to open directions app:", error);
        }}
      />
    </>
  );
}

const LoadingCard = styled(BaseCard)({ position: "relative", minHeight: "200px" });
