import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { getBoardingPassAction } from "#state/actions/account";
import { selectBookingToBoard, selectNextBoardingPasses } from "#state/selectors/bookings";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { BoardingPassList } from "./BoardingPassList";

const LOADING_ACTION_TYPES = [getBoardingPassAction.type];

/** The passes of the next voyage. Those of the last visit are there at once, whatever the network does. */
export function BoardingPassPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const bookingNumber = useSelector(selectBookingToBoard)?.bookingNumber;
  const hasPasses = useSelector(selectNextBoardingPasses).length > 0;
  const isFetchingPasses = useIsWaitingFor(LOADING_ACTION_TYPES);
  usePageTitle(formatMessage(appMessages.boardingPass), formatMessage(appMessages.myAccount));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useLayoutEffect(() => {
    if (bookingNumber) dispatch(getBoardingPassAction(bookingNumber));
  }, []);

  return (
    <PageContainer>
      <HiddenPageHeading>{formatMessage(appMessages.boardingPass)}</HiddenPageHeading>
      {/* A scanner can't read through the veil. */}
      <LoadingOverlay display={isFetchingPasses && !hasPasses} />
      <BoardingPassList isEmptyResponse={!isFetchingPasses && !hasPasses} />
    </PageContainer>
  );
}
