import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { useTravelPapers } from "../useTravelPapers";
import { HomePageV2 } from "./HomePageV2";

const HomePage = lazyScreen(() => import("./HomePage"), "HomePage");

export function HomeRoute() {
  useTravelPapers();
  return useHomePageV2() ? <HomePageV2 /> : <HomePage />;
}
