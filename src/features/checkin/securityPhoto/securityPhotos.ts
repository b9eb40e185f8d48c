import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";
import type { SecurityPhoto } from "#state/types/account";

/** Body of the request that saves a guest's photo. */
interface NewSecurityPhoto {
  /** JPEG in base64, without the prefix of a data URL. */
  base64Image: string;
  /** Email address of the signed-in guest. */
  emailAddress?: string;
  fidelioId?: string;
  fullName: string;
  shipCode?: string;
}

/** Photos of the booking's guests. With these photos, the crew identifies guests at the gangway. */
const securityPhotos = createSlice({
  name: "securityPhotos",
  initialState: initialState.account.securityPhotos,
  reducers: {
    fetchSecurityPhotoActionSuccess(state, { payload }: PayloadAction<SecurityPhoto[]>) {
      if (Array.isArray(payload)) state.photos = payload;
    },
    setSecurityPhotoActionFailure(state, { payload }: PayloadAction<unknown>) {
      state.error = payload;
    },
    resetError(state) {
      state.error = null;
    },
  },
});

export const securityPhotosReducer = securityPhotos.reducer;
export const securityPhotoActions = {
  ...securityPhotos.actions,
  fetchSecurityPhotoAction: createAction("fetchSecurityPhotoAction"),
  setSecurityPhotoAction: createAction<NewSecurityPhoto>("securityPhotos/setSecurityPhotoAction"),
  setSecurityPhotoActionSuccess: createAction<unknown>("securityPhotos/setSecurityPhotoActionSuccess"),
};
