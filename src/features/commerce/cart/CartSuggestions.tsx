import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useDispatch, useSelector } from "react-redux";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { anchorAssetUrl, anchorImageByKey } from "#core/contentUrls";
import { stringHash } from "#core/text";
import { fillPath } from "#net/fillPath";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectShorexFallbackImages, selectShorexImageSources } from "#state/selectors/app";
import { selectRestaurants, selectSpaServices } from "#state/selectors/cruise";
import { ImageTile } from "#ui/cards/ImageTile";
import { getCartSuggestions, type Suggestion } from "./suggestions";

interface Props {
  title: ReactNode;
  /** Called when the guest taps a suggestion. */
  onChoose: () => void;
}

interface TileContent {
  name?: string;
  path: string;
  /** Image URLs in order of preference. The first image that loads is shown. */
  pictures: (string | null | undefined)[];
}

const selectCart = ({ cruise }: RootState) => cruise.cart;
const selectTableAvailability = ({ cruise }: RootState) => cruise.restaurantAvailability;
const selectExcursionsByDay = ({ cruise }: RootState) => cruise.allCruiseShorex;

/** Returns suggestions that go well with the most recently added item. */
function useSuggestions() {
  const cart = useSelector(selectCart);
  const restaurants = useSelector(selectRestaurants);
  const availability = useSelector(selectTableAvailability);
  const excursionsByDay = useSelector(selectExcursionsByDay);
  const services = useSelector(selectSpaServices);
  return getCartSuggestions(cart, {
    restaurants: Object.values(restaurants),
    availability,
    excursions: Object.values(excursionsByDay).flatMap((day) => Object.values(day)),
    services,
  });
}

/** Tiles that suggest more items for the cart. Renders nothing if there are no suggestions. */
export function CartSuggestions({ title, onChoose }: Props) {
  const dispatch = useDispatch();
  const suggestions = useSuggestions();
  const imageByTour = useSelector(selectShorexImageSources);
  const fallbackImages = useSelector(selectShorexFallbackImages);

  const getTileContent = (suggestion: Suggestion): TileContent => {
    switch (suggestion.type) {
      case "dining": {
        const { name, restaurantKey } = suggestion.restaurant;
        const path = `/dining/${encodeURIComponent(restaurantKey)}`;
        return { name, path, pictures: [anchorImageByKey(suggestion.restaurant, "food")] };
      }
      case "shorex": {
        const { nameExcursion, nbrTour, departure } = suggestion.excursion;
        // The hash gives each excursion the same fallback image every time.
        const fallbackImage = fallbackImages[stringHash(nbrTour) % fallbackImages.length];
        const pictures = [imageByTour[nbrTour], fallbackImage].map(anchorAssetUrl);
        return { name: nameExcursion, path: `/shorex/${departure.idTourDprt}`, pictures };
      }
      case "spa": {
        const { name, id, serviceGroup, treatmentImageUrl } = suggestion.treatment;
        const pictures = [anchorAssetUrl(treatmentImageUrl), spaCategoryTileImage(serviceGroup)];
        return { name, path: fillPath("/spa/:serviceGroup/:id", { serviceGroup, id }), pictures };
      }
    }
  };

  if (!suggestions.length) return null;
  return (
    <div>
      {title}
      <TwoColumns>
        {suggestions.map((suggestion) => {
          const { name = "", path, pictures } = getTileContent(suggestion);
          return (
            <ImageTile
              key={path}
              tileTitle={name}
              backgroundImage={pictures.filter((picture) => !!picture) as string[]}
              clickHandler={() => {
                onChoose();
                dispatch(routerPush(path));
              }}
            />
          );
        })}
      </TwoColumns>
    </div>
  );
}

const TwoColumns = styled.div({ display: "grid", gridTemplateColumns: "1fr 1fr", gap: "1rem", marginTop: "0.5rem" });
