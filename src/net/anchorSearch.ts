import { brandAssetFolder } from "#core/brandAssetFolder";

/** A search in the content service. What isn't given counts for all, the brand's own root apart. */
export interface AnchorSearchQuery {
  /** One or several roots, joined by ",". */
  root?: string;
  type?: string;
  /** Clauses joined by ",": "id:KTN", "data.active:true", … */
  query?: string;
  orderby?: string;
  offset?: number | string;
  pagesize?: number | string;
  /** Whether records come with those that they refer to. */
  hydrate?: boolean;
}

/** Page and lounge ids come from the page's address: they must not add parameters to the search. */
const encodeParameter = (value: string | number | boolean) => String(value).replace(/[%&#+]/g, encodeURIComponent);

export function anchorSearch({
  root = brandAssetFolder,
  type = "",
  query = "",
  orderby = "name",
  offset = "",
  pagesize = "",
  hydrate = true,
}: AnchorSearchQuery): string {
  const parameters = { r: root.toLowerCase(), t: type, q: query, orderby, o: offset, p: pagesize, hydrate };
  const pairs = Object.entries(parameters).map(([name, value]) => `${name}=${encodeParameter(value)}`);
  return `/anchor/api/search?${pairs.join("&")}`;
}
