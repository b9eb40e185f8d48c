import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectShipDate } from "#state/selectors/ship";
import { Body2 } from "#ui/text/Typography";
import { selectIsBeforeSailDate } from "../selectors";
import { useDressCodeLabel } from "../useDressCodeLabel";

/** Dress code for the evening. Hidden before the voyage and on past days. */
export function DressCodeNote({ isoDate }: { isoDate: string }) {
  const { formatMessage } = useIntl();
  const dressCode = useDressCodeLabel(isoDate);
  const isBeforeVoyage = useSelector(selectIsBeforeSailDate);
  const today = useSelector(selectShipDate);
  if (!dressCode || isBeforeVoyage || !today || isoDate < today) return null;
  return <Body2 color="inherit">{formatMessage(appMessages.dressCodeTonight, { dressCode })}</Body2>;
}
