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
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2, H2 } from "#ui/text/Typography";
import { termsOfUseParagraphs } from "../termsOfUseParagraphs";

export function TermsOfUsePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.tou));
  const onShipNetwork = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;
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
          to={onShipNetwork ? "/registration/onboard/step/1" : "/registration/step/1"}
          style={{ justifySelf: "center" }}
        >
          <FormattedMessage {...appMessages.backToReg} />
        </ButtonLink>
      </PageColumn>
    </PageContainer>
  );
}
