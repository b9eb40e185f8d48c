import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { getBoardingPassAction } from "#state/actions/account";
import { selectNextBoardingPasses, selectNextBookingDisembark } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { useFetchBoardingPasses } from "../useFetchBoardingPasses";
import { BoardingPassList } from "./BoardingPassList";

const LOADING_ACTION_TYPES = [getBoardingPassAction.type];

/** Page with the boarding passes for the next voyage. Stored passes are shown right away, even without a connection. */
export function BoardingPassPage() {
  const { formatMessage } = useIntl();
  const bookingNumber = useSelector(selectNextBookingDisembark)?.bookingNumber;
  const hasPasses = useSelector(selectNextBoardingPasses).length > 0;
  const isFetchingPasses = useIsWaitingFor(LOADING_ACTION_TYPES);
  usePageTitle(formatMessage(appMessages.boardingPass), formatMessage(appMessages.myAccount));
  useFetchBoardingPasses(bookingNumber);

  return (
    <PageContainer>
      <HiddenPageHeading>{formatMessage(appMessages.boardingPass)}</HiddenPageHeading>
      {/* Don't cover stored passes, or scanners couldn't read them. */}
      <LoadingOverlay display={isFetchingPasses && !hasPasses} />
      <BoardingPassList isEmptyResponse={!isFetchingPasses && !hasPasses} />
    </PageContainer>
  );
}
