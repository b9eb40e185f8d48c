import { useNavigate, useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body1, H1 } from "#ui/text/Typography";

const PARAGRAPHS = [
  { heading: appMessages.onboardAccountsCashFree, body: appMessages.onboardAccountsCashFreeBody },
  {
    heading: appMessages.onboardAccountsFinalOnboardStatement,
    body: appMessages.onboardAccountsFinalOnboardStatementBody,
  },
  { heading: appMessages.onboardAccountsPaymentOptions, body: appMessages.onboardAccountsPaymentOptionsBody },
  { heading: appMessages.onboardAccountsPrepaid, body: appMessages.onboardAccountsPrepaidBody },
  { heading: appMessages.onboardAccountsRefunds, body: appMessages.onboardAccountsRefundsBody },
];

/** Page that explains how guests pay for their purchases on board. */
export function OnboardAccountsInfo() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const { guestIndex } = useParams();
  const backButton = (
    <Button
      kind="PRIMARY_CTA"
      type="button"
      role="link"
      onClick={() => navigate(`/checkin/${guestIndex}/paymentMethod`)}
    >
      {formatMessage(appMessages.backToPaymentMethod)}
    </Button>
  );
  return (
    <PageContainer>
      <ActionLayout action={backButton}>
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.onboardAccounts)}</H1>
          {PARAGRAPHS.map(({ heading, body }) => (
            <div key={heading.id}>
              <Body1 component="h2" display="inline" bold>
                {formatMessage(heading)}
              </Body1>{" "}
              <Body1 component="span">{formatMessage(body)}</Body1>
            </div>
          ))}
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}
