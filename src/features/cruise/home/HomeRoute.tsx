import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { HomePageV2 } from "./HomePageV2";
import { useFetchTravelDocuments } from "./useFetchTravelDocuments";

const HomePage = lazyScreen(() => import("../classicHome/HomePage"), "HomePage");

export function HomeRoute() {
  useFetchTravelDocuments();
  return useHomePageV2() ? <HomePageV2 /> : <HomePage />;
}
