import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";

const paragraphEnd = (
  <>
    <br />
    <br />
  </>
);

export const ShorexTicketTerms = () => (
  <FormattedMessage {...appMessages.shorexTicketTermsAndConditions} values={{ lineBreak: paragraphEnd }} />
);
