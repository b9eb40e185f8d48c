import styled from "@emotion/styled";
import { Fragment, memo, useEffect } from "react";
import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { backgroundImages } from "#brand/images/backgroundImages";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { refreshUserData } from "#state/actions/account";
import type { BookingSplit } from "#state/rules/bookings";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { buttonOnImageStyles } from "#ui/buttons/buttonOnImageStyles";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useScrollAnchor } from "#ui/hooks/useScrollAnchor";
import { BackgroundImage } from "#ui/layout/backgrounds";
import { PageContainer } from "#ui/layout/PageContainer";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { CurrentCruiseBanner } from "./CurrentCruiseBanner";
import { FutureCruiseCountdownCard } from "./FutureCruiseCountdownCard";
import { PastCruiseCard } from "./PastCruiseCard";

interface Props {
  bookings: BookingSplit;
}

/**
 * Page with all of the guest's voyages, latest first. Scrolls to the current voyage or, between voyages, to the next.
 */
export const BookingsPage = memo(function BookingsPage({ bookings: { future, current, past } }: Props) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.bookings), formatMessage(appMessages.myAccount));
  const dispatch = useDispatch();
  const [scrollToCurrent, CurrentAnchor] = useScrollAnchor(bookingsBannerOffset);
  const [scrollToFuture, FutureAnchor] = useScrollAnchor(bookingsBannerOffset);
  useEffect(() => {
    dispatch(refreshUserData());
  }, [dispatch]);
  const bookingInView = current[0] ?? future[0];
  useEffect(() => {
    if (bookingInView) (bookingInView === current[0] ? scrollToCurrent : scrollToFuture)();
  }, [bookingInView, current, scrollToCurrent, scrollToFuture]);

  return (
    <BackgroundImage backgroundImage={backgroundImages.background} gradient={{ from: 0.03, to: 1 }}>
      <PageContainer>
        <Voyages>
          <HiddenPageHeading>
            <FormattedMessage {...appMessages.bookings} />
          </HiddenPageHeading>
          {[...future].reverse().map((booking) => (
            <Fragment key={booking.bookingNumber}>
              {booking === future[0] && <FutureAnchor />}
              <FutureCruiseCountdownCard
                bookingNumber={booking.bookingNumber}
                cruiseStart={booking.sailDate}
                cruiseEnd={booking.disembarkationDate}
                shipCode={booking.shipCode}
                shipName={booking.shipName}
                voyageName={booking.voyageName}
              />
            </Fragment>
          ))}
          <CurrentAnchor />
          {current.map((booking) => (
            <CurrentCruiseBanner key={booking.bookingNumber} booking={booking} />
          ))}
          {[...past].reverse().map((booking) => (
            <PastCruiseCard key={booking.bookingNumber} booking={booking} />
          ))}
          <MissingBookingLink kind="PRIMARY_CTA" to="/account/bookings/missing">
            <FormattedMessage {...appMessages.missingABooking} />
          </MissingBookingLink>
        </Voyages>
      </PageContainer>
    </BackgroundImage>
  );
});

const MissingBookingLink = styled(ButtonLink)({ ...buttonOnImageStyles, alignSelf: "center" });

/** Scroll offset that keeps the ribbon at the top of the card visible. */
const bookingsBannerOffset = { top: "-2.1rem" };

const Voyages = styled.div({
  boxSizing: "border-box",
  display: "flex",
  flexDirection: "column",
  gap: "1.25rem",
  maxWidth: "36rem",
  minHeight: "100%",
  margin: "0 auto",
  padding: `1.5rem ${DEFAULT_SPACER_SIZE} 2.5rem`,
});
