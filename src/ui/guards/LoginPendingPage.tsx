import { LoadingOverlay } from "../layout/LoadingOverlay";
import { MinHeightPage } from "../layout/PageContainer";

/** Stands in for a guarded screen while a sign-in is under way. */
export const LoginPendingPage = () => (
  <>
    <LoadingOverlay display />
    <MinHeightPage />
  </>
);
