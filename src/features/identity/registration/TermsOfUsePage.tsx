import { Fragment } from "react";
import { useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { selectNetworkState } from "#state/selectors/app";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { PrivacyPolicyLink } from "#ui/content/PrivacyPolicyLink";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2, H2 } from "#ui/text/Typography";
import { selectPathBeforePrevious } from "../selectors";
import { termsOfUseParagraphs } from "./termsOfUseParagraphs";

export function TermsOfUsePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.tou));
  const isOnShipNetwork = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;
  const registrationStepPath = isOnShipNetwork ? "/registration/onboard/step/1" : "/registration/step/1";
  const previousPath = useSelector(selectPathBeforePrevious);
  const goBack = useGoBack(registrationStepPath);
  return (
    <PageContainer>
      <PageColumn>
        <H2 component="h1" margin="0">
          <FormattedMessage
            {...appMessages.touTitle}
            values={{ appName: <em key="app">{formatMessage(appMessages.appName)}</em> }}
          />
        </H2>
        {termsOfUseParagraphs.map((paragraph, index) => (
          <Fragment key={paragraph}>
            <SanitizedHtml component={Body2} as="div" html={`${index + 1}. ${paragraph}`} />
            {index === 0 && (
              <div>
                <PrivacyPolicyLink />
              </div>
            )}
          </Fragment>
        ))}
        <ButtonLink
          kind="SECONDARY_CTA"
          replace
          to={registrationStepPath}
          onClick={(event) => {
            // If the guest came from the registration, go back to it. Following the link would add the registration to
            // the history a second time. It could also open the wrong path, because the network may have changed.
            if (!previousPath.startsWith("/registration/")) return;
            event.preventDefault();
            goBack();
          }}
          style={{ justifySelf: "center" }}
        >
          <FormattedMessage {...appMessages.backToReg} />
        </ButtonLink>
      </PageColumn>
    </PageContainer>
  );
}
