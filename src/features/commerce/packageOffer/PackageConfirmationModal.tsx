import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { routerReplace } from "#state/actions/router";
import { bountivaModalActions } from "#state/slices/modals";
import { ActionLink } from "#ui/buttons/ActionLink";
import { Button } from "#ui/buttons/Button";
import { useBackButtonRedirect } from "#ui/hooks/useBackButtonRedirect";
import { CheckmarkIcon } from "#ui/icons/CheckmarkIcon";
import { CenteredColumn } from "#ui/layout/columns";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { Body1, Body2, H1, H3 } from "#ui/text/Typography";

export const PackageConfirmationModal = ({ isOpen }: { isOpen: boolean }) => isOpen && <PackageConfirmation />;

/**
 * Confirmation that the package was bought. Links to the onboard statement, which shows the charge, and explains how to
 * activate the included internet plan.
 */
function PackageConfirmation() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { trackLinkClick } = useAdobeAnalytics();
  useBackButtonRedirect();

  const closeAndNavigate = (path: string) => {
    dispatch(bountivaModalActions.setConfirmationModalState(false));
    dispatch(routerReplace(path));
  };
  const openInternetPlans = () => {
    const label = "Connect to Internet";
    const page = getAnalyticsPageInfo(pathname).name || "bountiva-confirmation";
    trackLinkClick(label, "/internetplans", page, { componentName: buildComponentName(page, label) });
    closeAndNavigate("/internetplans");
  };
  const plans = (
    <ActionLink
      key="here"
      data-testid="internet-plans-cta"
      aria-label={formatMessage(appMessages.internetPlans)}
      callback={openInternetPlans}
    >
      {formatMessage(appMessages.here)}
    </ActionLink>
  );
  /** Returns undefined if the brand doesn't have this message. */
  const formatIfDefined = (message: typeof appMessages.purchased, values = {}) =>
    message && formatMessage(message, values);
  return (
    <FullScreenDialog open onClose={() => closeAndNavigate("/")}>
      <CenteredColumn style={{ gap: "1rem" }}>
        <CheckmarkIcon width="4rem" height="4rem" aria-hidden />
        <H1 margin="0">{formatMessage(appMessages.thankYouExclamation)}</H1>
        <Body1 align="center">{formatIfDefined(appMessages.chargeOnboardStatement)}</Body1>
        <Button
          kind="SECONDARY_CTA"
          type="button"
          data-testid="view-onboard-statement-cta"
          onClick={() => closeAndNavigate("/account/statement")}
        >
          {formatMessage(appMessages.viewOnboardStatement)}
        </Button>
        <H3 component="h2">{formatIfDefined(appMessages.internetPlanInstructions)}</H3>
        <Body1>{formatIfDefined(appMessages.toActivateYourInternetPlan, { here: plans })}</Body1>
        <ol>
          {[
            appMessages.internetInstructionPlan1,
            appMessages.internetInstructionPlan2,
            appMessages.internetInstructionPlan3,
          ].map(
            (step) =>
              step && (
                <Body1 component="li" key={step.id}>
                  {formatMessage(step)}
                </Body1>
              ),
          )}
        </ol>
        <Body2 align="center">{formatIfDefined(appMessages.disclaimerInternetSection)}</Body2>
      </CenteredColumn>
    </FullScreenDialog>
  );
}
