import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { settings } from "#core/settings";
import { ssoLinkBookingAction, verifyMyCruiseConnectionAction } from "#state/actions/account";
import { pullRefreshAddCallback, pullRefreshRemoveCallback } from "#state/actions/screen";
import { selectIsRegisteredGuestTokenOver, selectRegisteredGuestToken } from "#state/selectors/account";
import { selectNextBooking } from "#state/selectors/bookings";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AwaitedPage } from "#ui/layout/AwaitedPage";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { type MyCruiseVerification, withMyCruiseVerification } from "#ui/overlays/withMyCruiseVerification";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";

const LINKING = [ssoLinkBookingAction.type];
const nothing = () => {};

/** Hands the guest over to the operator's questionnaire outside of the app, which knows the guest by a fresh token. */
export function HealthQuestionnairePage() {
  usePageTitle(useIntl().formatMessage(appMessages.healthQuestionnaire));
  // Without its address the app's own one would get the token, and the web server's log with it.
  return settings.HEALTH_QUESTIONNAIRE_URL ? <HandOver /> : <AwaitedPage fetches={[]} />;
}

const HandOver = withMyCruiseVerification(({ verifyMyCruise }: MyCruiseVerification) => {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { token = "" } = useSelector(selectRegisteredGuestToken);
  const isTokenOver = useSelector(selectIsRegisteredGuestTokenOver);
  const isTokenValid = !!token && !isTokenOver;
  const isLinking = useIsWaitingFor(LINKING);
  const bookingNumber = useSelector(selectNextBooking)?.bookingNumber ?? "";
  // In the first render nothing is waited for yet, and the dialog would open, go, and open again.
  const [hasAskedToLink, setHasAskedToLink] = useState(false);

  useEffect(() => {
    const verifyConnection = () => dispatch(verifyMyCruiseConnectionAction());
    if (isTokenValid) dispatch(ssoLinkBookingAction());
    setHasAskedToLink(isTokenValid);
    verifyConnection();
    dispatch(pullRefreshAddCallback("onRefresh", verifyConnection));
    return () => {
      dispatch(pullRefreshRemoveCallback());
    };
  }, [dispatch, isTokenValid]);

  return (
    <PageContainer>
      <LoadingOverlay display={isLinking} />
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
                  callback: nothing,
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
      {isTokenValid && hasAskedToLink && !isLinking && (
        <RedirectModal
          message={appMessages.healthQuestionnaireLeavingApp}
          to={`${settings.HEALTH_QUESTIONNAIRE_URL}?booking=${bookingNumber}&id=${token}`}
        />
      )}
    </PageContainer>
  );
});
