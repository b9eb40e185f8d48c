import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ActionLink } from "#ui/buttons/ActionLink";
import { NativeModal } from "#ui/overlays/NativeModal";
import { Body2, Link } from "#ui/text/Typography";

/** Notice that guests accept the terms by saving a payment method, with a link to the terms. */
export function CheckinTerms({ terms }: { terms: string }) {
  const { formatMessage } = useIntl();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Body2>
        {formatMessage(appMessages.mobileCheckInTerms, {
          termsAndConditionsLink: (
            <Link component={ActionLink} key="terms" callback={() => setIsOpen(true)}>
              {formatMessage(appMessages.termsAndConditions)}
            </Link>
          ),
        })}
      </Body2>
      <NativeModal type="ALERT" isOpen={isOpen} message={terms} onButtonPress={() => setIsOpen(false)} />
    </>
  );
}
