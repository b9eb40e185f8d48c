import { MinHeightPage } from "../layout/PageContainer";
import { LoadingOverlay } from "../loading/LoadingOverlay";

/** Stands in for a guarded screen while a sign-in is under way. */
export const LoginPendingPage = () => (
  <>
    <LoadingOverlay display />
    <MinHeightPage />
  </>
);
