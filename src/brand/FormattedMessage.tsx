import type { MessageValues } from "./formatText";
import { intl } from "./intl";
import type { MessageDescriptor } from "./messages/types";

interface Props extends MessageDescriptor {
  values?: MessageValues;
}

/** Renders a message, e.g. `<FormattedMessage {...appMessages.home} />`. */
export const FormattedMessage = ({ values, ...message }: Props) => <>{intl.formatMessage(message, values)}</>;
