import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { settings } from "#core/settings";
import { ssoLinkBookingAction, verifyMyCruiseConnectionAction } from "#state/actions/account";
import { pullRefreshAddCallback, pullRefreshRemoveCallback } from "#state/actions/screen";
import { selectRegisteredGuestToken } from "#state/selectors/account";
import { selectNextBooking } from "#state/selectors/bookings";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { type MyCruiseVerificationProps, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { selectIsRegisteredGuestTokenExpired } from "./selectors";

const LINK_BOOKING_ACTION_TYPES = [ssoLinkBookingAction.type];

/**
 * Redirects the guest to the cruise line's health questionnaire, which is an external page. A token in the URL
 * identifies the guest.
 */
export function HealthQuestionnairePage() {
  usePageTitle(useIntl().formatMessage(appMessages.healthQuestionnaire));
  // If the URL isn't configured, don't redirect. The browser would open a page of this app, and the token would end up
  // in the web server's log.
  return settings.HEALTH_QUESTIONNAIRE_URL ? <QuestionnaireRedirect /> : <LoadingOrUnavailablePage fetches={[]} />;
}

const QuestionnaireRedirect = withMyCruiseVerification(({ verifyMyCruise }: MyCruiseVerificationProps) => {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { token = "" } = useSelector(selectRegisteredGuestToken);
  const isTokenExpired = useSelector(selectIsRegisteredGuestTokenExpired);
  const isTokenValid = !!token && !isTokenExpired;
  const isLinkingBooking = useIsWaitingFor(LINK_BOOKING_ACTION_TYPES);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber ?? "";
  // On the first render, `isLinkingBooking` is still false. Without this flag, the dialog would open, close and open
  // again.
  const [hasRequestedLink, setHasRequestedLink] = useState(false);

  useEffect(() => {
    const verifyConnection = () => dispatch(verifyMyCruiseConnectionAction());
    if (isTokenValid) dispatch(ssoLinkBookingAction());
    setHasRequestedLink(isTokenValid);
    verifyConnection();
    dispatch(pullRefreshAddCallback("onRefresh", verifyConnection));
    return () => {
      dispatch(pullRefreshRemoveCallback());
    };
  }, [dispatch, isTokenValid]);

  return (
    <PageContainer>
      <LoadingOverlay display={isLinkingBooking} />
      {isTokenValid ? (
        <HiddenPageHeading>{formatMessage(appMessages.healthQuestionnaire)}</HiddenPageHeading>
      ) : (
        <PageMessage
          title={formatMessage(appMessages.verificationRequired)}
          action={
            <Button
              kind="PRIMARY_CTA"
              type="button"
              onClick={() =>
                verifyMyCruise({
                  // The password check renews the token. The page then shows the redirect dialog by itself.
                  callback: () => {},
                  message: formatMessage(appMessages.enterPasswordToAccessQuestionnaire),
                })
              }
            >
              {formatMessage(appMessages.verify)}
            </Button>
          }
        >
          {formatMessage(appMessages.enterPassword)}
        </PageMessage>
      )}
      {isTokenValid && hasRequestedLink && !isLinkingBooking && (
        <RedirectModal
          message={appMessages.healthQuestionnaireLeavingApp}
          to={`${settings.HEALTH_QUESTIONNAIRE_URL}?booking=${bookingNumber}&id=${token}`}
        />
      )}
    </PageContainer>
  );
});
