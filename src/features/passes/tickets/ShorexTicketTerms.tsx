import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";

const paragraphBreak = (
  <>
    <br />
    <br />
  </>
);

export const ShorexTicketTerms = () => (
  <FormattedMessage {...appMessages.shorexTicketTermsAndConditions} values={{ lineBreak: paragraphBreak }} />
);
