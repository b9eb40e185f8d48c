import { brandAssetFolder } from "#core/brandAssetFolder";

/**
 * Parameters of a search in the content service. `root` defaults to the brand's folder. Other missing fields don't
 * restrict the results.
 */
export interface AnchorSearchQuery {
  /** One or more root folders, separated by commas. */
  root?: string;
  type?: string;
  /** Conditions, separated by commas, e.g. `id:KTN,data.active:true`. */
  query?: string;
  orderby?: string;
  offset?: number | string;
  pagesize?: number | string;
  /** Whether the results include the records that they refer to. */
  hydrate?: boolean;
}

/** Encodes reserved characters. Some values come from the page's URL and must not add parameters to the search. */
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
