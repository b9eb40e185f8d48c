import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FLEET_CODE } from "#core/settings";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { ActionLink } from "#ui/buttons/ActionLink";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { Body1, Body2, H3, H5 } from "#ui/text/Typography";
import { purchaseTermsByFleet } from "./purchaseTermsByFleet";

const PurchaseTerms = purchaseTermsByFleet[FLEET_CODE];

/** "I agree to the Terms and Conditions", which can be read and accepted in a drawer of their own. */
export function TermsOfUseField({ form }: { form: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);

  const accept = (code: number) => {
    setIsOpen(false);
    if (code) dispatch(formActions.change(form, "termsOfUse", true));
  };
  const link = (
    <ActionLink
      key="terms"
      role="button"
      callback={(event) => {
        // The link stands in the checkbox's label.
        event.stopPropagation();
        setIsOpen(true);
      }}
    >
      {formatMessage(appMessages.termsAndConditions)}
    </ActionLink>
  );
  return (
    <>
      <Field
        name="termsOfUse"
        component={CheckboxField}
        noMargin
        label={formatMessage(appMessages.agreeToTOU, { termsOfUseLink: link })}
      />
      <DrawerModal
        open={isOpen}
        position="bottom"
        className="TOS_drawer"
        title={formatMessage(appMessages.termsAndConditions)}
        buttons={[{ label: formatMessage(appMessages.accept) }]}
        onButtonPress={accept}
      >
        <Column>
          <Body2 style={{ fontStyle: "italic" }}>{formatMessage(appMessages.reviewTerms)}</Body2>
          <H3 component="h2" margin="0">
            {formatMessage(appMessages.brand)}
          </H3>
          <H5 component="h3" margin="0">
            {formatMessage(appMessages.termsAndConditions)}
          </H5>
          <Body1 component="div">
            <PurchaseTerms />
          </Body1>
        </Column>
      </DrawerModal>
    </>
  );
}

const Column = styled.div({ display: "grid", gap: "1rem" });
