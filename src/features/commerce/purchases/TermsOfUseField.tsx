import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FLEET_CODE } from "#core/settings";
import { TermsField } from "#ui/fields/TermsField";
import { Body1, Body2, H3, H5 } from "#ui/text/Typography";
import { purchaseTermsByFleet } from "./purchaseTermsByFleet";

const PurchaseTerms = purchaseTermsByFleet[FLEET_CODE];

/** Checkbox for accepting the purchase terms, with a link that opens them. */
export function TermsOfUseField({ form }: { form: string }) {
  const { formatMessage } = useIntl();
  return (
    <TermsField
      form={form}
      name="termsOfUse"
      agreement={(termsOfUseLink) => formatMessage(appMessages.agreeToTOU, { termsOfUseLink })}
      className="TOS_drawer"
    >
      <Column>
        <Body2 style={{ fontStyle: "italic" }}>{formatMessage(appMessages.reviewTerms)}</Body2>
        <H3 component="h2" margin="0">
          {formatMessage(appMessages.brand)}
        </H3>
        <H5 component="h3" margin="0">
          {formatMessage(appMessages.termsAndConditions)}
        </H5>
        {PurchaseTerms && (
          <Body1 component="div">
            <PurchaseTerms />
          </Body1>
        )}
      </Column>
    </TermsField>
  );
}

const Column = styled.div({ display: "grid", gap: "1rem" });
