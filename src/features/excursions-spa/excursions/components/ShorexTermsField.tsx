import { useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { ActionLink } from "#ui/buttons/ActionLink";
import { Button } from "#ui/buttons/Button";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { Body1 } from "#ui/text/Typography";

/** "I agree to the Terms and Conditions", which can be read and accepted in a drawer. */
export function ShorexTermsField() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const accept = () => {
    dispatch(formActions.change(FORM_NAMES.BOOK_NOW, "termsAndConditions", true));
    close();
  };
  const title = formatMessage(appMessages.termsAndConditions);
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
      {title}
    </ActionLink>
  );
  return (
    <>
      <Field
        name="termsAndConditions"
        component={CheckboxField}
        noMargin
        label={formatMessage(appMessages.agreeToTermsAndConditions, { termsAndConditionsLink: link })}
      />
      <BottomDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle={title}>
        <Body1 style={{ whiteSpace: "pre-line" }}>
          {formatMessage(appMessages.shorexTermsAndCondtions, { lineBreak: "\n\n" })}
        </Body1>
        <Button kind="PRIMARY_CTA" type="button" onClick={accept} style={{ margin: "1.5rem auto 0" }}>
          {formatMessage(appMessages.accept)}
        </Button>
      </BottomDrawer>
    </>
  );
}
