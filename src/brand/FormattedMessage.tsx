import type { MessageValues } from "./formatText";
import { intl } from "./intl";
import type { MessageDescriptor } from "./messages/types";

interface Props extends MessageDescriptor {
  values?: MessageValues;
}

/** A text of the catalogue: `<FormattedMessage {...appMessages.home} />`. */
export const FormattedMessage = ({ values, ...message }: Props) => <>{intl.formatMessage(message, values)}</>;
