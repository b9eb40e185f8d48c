import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { DRESS_CODES } from "#core/kinds";
import type { RootState } from "#state/RootState";
import { selectDresscodeForDate } from "./selectors";

const { NIVESSA, BTS_PARTY, CASUAL, COCKTAIL, FORMAL, GATSBY, MANUAL } = DRESS_CODES;

const DRESS_CODE_LABELS = {
  [NIVESSA]: appMessages.dressCodeNivessa,
  [BTS_PARTY]: appMessages.dressCodeBackToSchoolParty,
  [CASUAL]: appMessages.dressCodeCasual,
  [COCKTAIL]: appMessages.dressCodeCocktailNight,
  [FORMAL]: appMessages.dressCodeFormal,
  [GATSBY]: appMessages.dressCodeGatsbyParty,
};

/** Returns the name of the dress code for the evening of this date. */
export function useDressCodeLabel(isoDate: string) {
  const { formatMessage } = useIntl();
  const day = useSelector((state: RootState) => selectDresscodeForDate(state, isoDate));
  const code = day?.dresscode ?? CASUAL;
  if (code === MANUAL) return day?.manual ?? "";
  return DRESS_CODE_LABELS[code] && formatMessage(DRESS_CODE_LABELS[code]);
}
