/**
 * Simulates a phone: the bridge of the native shell and its plugins. Tests read the plugin calls and control the phone
 * through `window.phone`. This is the first script that runs in the page.
 */
(() => {
  const platform = window.phonePlatform ?? "ios";

  /** Key for the data that a phone keeps while the app is closed: notifications, secrets and files. */
  const STORAGE_KEY = `phone ${/\bworld=(\w+)/.exec(document.cookie)?.[1] ?? ""}`;
  const stored = {
    pending: [],
    delivered: [],
    secrets: {},
    files: {},
    answers: {},
    ...JSON.parse(localStorage.getItem(STORAGE_KEY) ?? "{}"),
  };
  const saveStored = () => localStorage.setItem(STORAGE_KEY, JSON.stringify(stored));

  const calls = [];
  const listeners = {};
  /** Taps on notifications that have opened the app. They are kept until the app adds a listener. */
  const pendingTaps = {};
  const answers = { ...stored.answers };

  /** Copies a value like the native bridge, which only passes JSON: dates become strings, and functions get lost. */
  const copyAsJson = (value) => (value === undefined ? undefined : JSON.parse(JSON.stringify(value)));

  const emit = (plugin, event, payload) => {
    if (plugin === "Network" && event === "networkStatusChange") state.network = payload;
    if (plugin === "App" && ["pause", "resume"].includes(event)) document.dispatchEvent(new Event(event));
    if (plugin === "Browser" && event === "browserFinished") document.getElementById("phone-browser")?.remove();
    const name = `${plugin} ${event}`;
    if (event.endsWith("ActionPerformed") && !listeners[name]?.length) pendingTaps[name] = payload;
    for (const listener of listeners[name] ?? []) listener(copyAsJson(payload));
  };

  /**
   * Sets the result of all later calls of a plugin's method, even after a reload if `value` isn't a function. If a
   * function throws, the call fails.
   */
  const answer = (plugin, method, value) => {
    answers[`${plugin}.${method}`] = value;
    stored.answers[`${plugin}.${method}`] = typeof value === "function" ? undefined : value;
    saveStored();
  };

  const state = {
    network: { connected: true, connectionType: "wifi" },
    brightness: 0.5,
    clipboard: "",
    resizeMode: "native",
  };

  /** Adds an element on top of the app, for things that the phone itself shows. */
  const addOverlay = (tag, properties, style) => {
    const element = Object.assign(document.createElement(tag), properties);
    element.style.cssText = `position:fixed;z-index:2147483647;border:0;font:15px system-ui;${style}`;
    document.body.append(element);
    return element;
  };

  const openPage = (url) => {
    document.getElementById("phone-browser")?.remove();
    const page = addOverlay(
      "div",
      { id: "phone-browser" },
      "inset:0;background:#fff;display:flex;flex-direction:column",
    );
    const done = Object.assign(document.createElement("button"), { textContent: "Done", type: "button" });
    done.style.cssText = "align-self:start;padding:14px 18px;border:0;background:none;color:#06c;font:inherit";
    done.addEventListener("click", () => emit("Browser", "browserFinished"));
    const frame = Object.assign(document.createElement("iframe"), { src: url, title: "Browser" });
    frame.style.cssText = "flex:1;border:0;border-top:1px solid #ccc";
    page.append(done, frame);
  };

  const omitByIds = (notifications, ids) => notifications.filter(({ id }) => !ids.some((other) => other.id === id));

  /** Shows a notification on top of the app. A tap on it is passed on to the app. */
  const show = (notification) => {
    stored.delivered = [...omitByIds(stored.delivered, [notification]), notification];
    const banner = addOverlay(
      "button",
      {
        type: "button",
        textContent: `${notification.title}\n${notification.body ?? ""}`,
        className: "phone-notification",
      },
      "inset:8px 8px auto;padding:14px 18px;border-radius:18px;background:#f2f2f7;color:#000;text-align:start;" +
        "white-space:pre-line;box-shadow:0 4px 24px #0005",
    );
    const timer = setTimeout(() => banner.remove(), 5000);
    banner.addEventListener("click", () => {
      clearTimeout(timer);
      banner.remove();
      stored.delivered = omitByIds(stored.delivered, [notification]);
      saveStored();
      emit("LocalNotifications", "localNotificationActionPerformed", { actionId: "tap", notification });
    });
  };

  let dueTimer;
  const showDueNotifications = () => {
    const timeOf = ({ schedule }) => (schedule?.at ? Date.parse(schedule.at) : 0);
    const due = stored.pending.filter((notification) => timeOf(notification) <= Date.now());
    stored.pending = omitByIds(stored.pending, due);
    for (const notification of due) show(notification);
    saveStored();
    clearTimeout(dueTimer);
    const next = Math.min(...stored.pending.map(timeOf));
    // Timers can't wait longer than 24 days.
    if (stored.pending.length) dueTimer = setTimeout(showDueNotifications, Math.min(next - Date.now(), 2 ** 31 - 1));
  };

  const noop = () => {};
  const grantPermissions =
    (...names) =>
    () =>
      Object.fromEntries(names.map((name) => [name, "granted"]));
  const checkBiometry = () => ({
    isAvailable: true,
    strongBiometryIsAvailable: true,
    biometryType: platform === "ios" ? 2 : 3,
    deviceIsSecure: true,
    reason: "",
  });
  const readStoredFile = ({ path }) => {
    const data = stored.files[path.replace(/^.*\//, "")];
    if (data === undefined) throw new Error("File does not exist");
    return data;
  };

  const plugins = {
    App: {
      getLaunchUrl: () => ({ url: "" }),
      getInfo: () => ({ id: "app", name: "Guest app", version: "1.0.0", build: "1" }),
      getState: () => ({ isActive: true }),
      minimizeApp: noop,
    },
    AppLauncher: { canOpenUrl: () => ({ value: true }), openUrl: () => ({ completed: true }) },
    AppUpdate: { getAppUpdateInfo: () => ({ updateAvailability: 1 }) },
    BackgroundFetch: { configure: () => ({ status: 2 }), finish: noop },
    Badge: { set: noop, clear: noop },
    BiometricAuth: { checkBiometry },
    BiometricAuthNative: {
      checkBiometry,
      authenticate: ({ reason }) => {
        const sensor = platform === "ios" ? "Face ID" : "Fingerprint";
        if (!window.confirm(`${sensor}\n${reason}`)) throw new Error("User cancelled");
      },
    },
    Browser: { open: ({ url }) => openPage(url), close: () => emit("Browser", "browserFinished") },
    Camera: {
      checkPermissions: grantPermissions("camera", "photos"),
      requestPermissions: grantPermissions("camera", "photos"),
      getPhoto: (options) => ({ format: "jpeg", base64String: drawPortrait(options) }),
      pickImages: () => ({ photos: [{ format: "jpeg", webPath: `data:image/jpeg;base64,${drawPortrait()}` }] }),
    },
    CapacitorBarcodeScanner: {
      scanBarcode: ({ scanInstructions }) => {
        const ScanResult = window.prompt(scanInstructions);
        if (ScanResult !== null) return { ScanResult };
        const message = "Couldn’t scan because the process was cancelled.";
        throw Object.assign(new Error(message), { code: "OS-PLUG-BARC-0006" });
      },
    },
    CapacitorCookies: { setCookie: noop },
    Clipboard: {
      write: ({ string }) => {
        state.clipboard = string;
      },
      read: () => ({ type: "text/plain", value: state.clipboard }),
    },
    Diagnostic: {
      requestAuthorization: () => ({ status: "granted" }),
      isFeatureAuthorized: () => ({ authorized: true }),
      isGpsLocationEnabled: () => ({ enabled: true }),
      getCurrentBatteryLevel: () => ({ level: 80 }),
      isRemoteNotificationsEnabled: () => ({ enabled: true }),
      isRegisteredForRemoteNotifications: () => ({
        isRegisteredForRemoteNotifications: true,
        authorizationStatus: "authorized",
      }),
      getDeviceOSVersion: () => ({ version: "17.0" }),
      getBuildOSVersion: () => ({ version: "17.0" }),
      isMobileDataAuthorized: () => ({ authorized: true }),
      getSystemFontSize: () => ({ size: 16 }),
      isAccessibilityModeEnabled: () => ({ enabled: false }),
      postNotification: noop,
    },
    Dialog: {
      alert: ({ message }) => window.alert(message),
      confirm: ({ message }) => ({ value: window.confirm(message) }),
      prompt: ({ message }) => {
        const value = window.prompt(message);
        return { value: value ?? "", cancelled: value === null };
      },
    },
    FileOpener: {
      open: ({ filePath, contentType }) => openPage(`data:${contentType};base64,${readStoredFile({ path: filePath })}`),
    },
    Filesystem: {
      checkPermissions: grantPermissions("publicStorage"),
      requestPermissions: grantPermissions("publicStorage"),
      readFile: (file) => ({ data: readStoredFile(file) }),
      writeFile: ({ path, data, encoding = "utf8" }) => {
        if (!["utf8", "utf16", "ascii"].includes(encoding))
          throw new Error(`Unsupported encoding provided: ${encoding}`);
        stored.files[path] = data;
      },
      deleteFile: ({ path }) => {
        delete stored.files[path];
      },
      copy: ({ from, to }) => {
        // The plugin looks for every path in the given folder, so it can't find absolute paths.
        if (from.startsWith("/")) throw new Error("The source object does not exist");
        stored.files[to] = readStoredFile({ path: from });
      },
      rename: ({ from, to }) => {
        stored.files[to] = readStoredFile({ path: from });
        delete stored.files[from];
      },
      mkdir: noop,
      rmdir: noop,
      readdir: () => ({ files: Object.keys(stored.files).map((name) => ({ name, type: "file" })) }),
      stat: (file) => ({ type: "file", size: readStoredFile(file).length }),
      getUri: ({ path, directory }) => ({ uri: `file:///${directory.toLowerCase()}/${path}` }),
    },
    FirebaseAnalytics: { logEvent: noop, setUserId: noop, setUserProperty: noop, setCurrentScreen: noop },
    FirebaseCrashlytics: { crash: noop, log: noop, recordException: noop, setUserId: noop },
    FirebaseMessaging: {
      checkPermissions: grantPermissions("receive"),
      requestPermissions: grantPermissions("receive"),
      getToken: () => ({ token: "simulated-push-token" }),
      subscribeToTopic: noop,
      unsubscribeFromTopic: noop,
      getDeliveredNotifications: () => ({ notifications: [] }),
      removeDeliveredNotifications: noop,
    },
    HourFormat: { is24Hour: () => ({ is24Hour: false }) },
    Keyboard: {
      show: noop,
      hide: noop,
      setAccessoryBarVisible: noop,
      setScroll: noop,
      setStyle: noop,
      setResizeMode: ({ mode }) => {
        state.resizeMode = mode;
      },
      getResizeMode: () => ({ mode: state.resizeMode }),
    },
    LocalNotifications: {
      checkPermissions: grantPermissions("display"),
      requestPermissions: grantPermissions("display"),
      checkExactNotificationSetting: grantPermissions("exact_alarm"),
      createChannel: noop,
      schedule: ({ notifications }) => {
        const untitled = platform === "ios" ? notifications.findIndex(({ title }) => title === undefined) : -1;
        const taken = untitled < 0 ? notifications : notifications.slice(0, untitled);
        stored.pending = [...omitByIds(stored.pending, taken), ...taken];
        showDueNotifications();
        if (untitled >= 0) throw new Error("A notification needs a title");
        return { notifications: notifications.map(({ id }) => ({ id })) };
      },
      cancel: ({ notifications }) => {
        stored.pending = omitByIds(stored.pending, notifications);
      },
      getPending: () => ({ notifications: stored.pending }),
      getDeliveredNotifications: () => ({ notifications: stored.delivered }),
      removeDeliveredNotifications: ({ notifications }) => {
        stored.delivered = omitByIds(stored.delivered, notifications);
      },
      removeAllDeliveredNotifications: () => {
        stored.delivered = [];
      },
    },
    Messages: { setServerOffset: noop, setUserData: noop, setEnabled: noop },
    NativeSettings: { open: () => ({ status: true }) },
    Network: { getStatus: () => state.network },
    ScreenBrightness: {
      setBrightness: ({ brightness }) => {
        state.brightness = brightness;
      },
      getBrightness: () => ({ brightness: state.brightness }),
      setKeepScreenOn: noop,
    },
    SecureStorage: {
      set: ({ key, value }) => {
        stored.secrets[key] = value;
      },
      get: ({ key }) => {
        if (!(key in stored.secrets)) throw new Error("Item with given key does not exist");
        return { value: stored.secrets[key] };
      },
      remove: ({ key }) => {
        delete stored.secrets[key];
      },
    },
    Share: { share: () => ({ activityType: "" }) },
    SplashScreen: { hide: noop, show: noop },
    StatusBar: {
      setStyle: noop,
      setBackgroundColor: noop,
      setOverlaysWebView: noop,
      show: noop,
      hide: noop,
      getInfo: () => ({ visible: true, style: "DEFAULT" }),
    },
  };

  /** Draws a portrait. Photos from the camera have a plain wall as background, photos from the library have the sea. */
  function drawPortrait({ source = "CAMERA" } = {}) {
    const canvas = Object.assign(document.createElement("canvas"), { width: 306, height: 480 });
    const context = canvas.getContext("2d");
    const isFromLibrary = source === "PHOTOS";
    const shapes = [
      [isFromLibrary ? "#bfe0ee" : "#e6e9ec", "M0 0h306v480H0z"],
      [isFromLibrary ? "#2f7f9e" : "#dde1e5", "M0 250h306v230H0z"],
      ["#5a3423", "M78 215c-12-100 30-140 76-140s86 42 74 140c-2 60 8 110 4 150H74c-4-40 6-90 4-150z"],
      ["#c48f6d", "M122 270h62v115h-62z"],
      [isFromLibrary ? "#d8553a" : "#1f4e68", "M8 480c4-80 44-110 112-126 10 28 56 28 66 0 68 16 108 46 112 126z"],
      ["#dba583", "M92 190c0-62 26-88 61-88s61 26 61 88c0 68-26 114-61 114s-61-46-61-114z"],
      ["#5a3423", "M90 200c-2-74 24-108 63-108s65 34 63 108c-10-44-34-62-82-74-14 22-34 36-44 74z"],
      ["#2c2320", "M122 196a7 6 0 1 0 14 0 7 6 0 1 0-14 0zM170 196a7 6 0 1 0 14 0 7 6 0 1 0-14 0z"],
      ["#c48f6d", "M148 236h10l-2 6h-6z"],
      ["#a9484a", "M132 262c12 5 30 5 42 0-8 14-34 14-42 0z"],
    ];
    for (const [colour, outline] of shapes) {
      context.fillStyle = colour;
      context.fill(new Path2D(outline));
    }
    return canvas.toDataURL("image/jpeg").replace(/^.*,/, "");
  }

  /** Returns the handle at once. All other functions of the bridge return a promise. */
  const addListener = (plugin) => (event, listener) => {
    const name = `${plugin} ${event}`;
    listeners[name] = [...(listeners[name] ?? []), listener];
    if (name in pendingTaps) setTimeout(listener, 0, copyAsJson(pendingTaps[name]));
    delete pendingTaps[name];
    return {
      remove: async () => {
        listeners[name] = listeners[name].filter((other) => other !== listener);
      },
    };
  };

  const createPluginMethod = (plugin, method, perform) => async (given) => {
    const options = copyAsJson(given);
    calls.push({ plugin, method, options });
    const name = `${plugin}.${method}`;
    const answered = name in answers ? answers[name] : perform;
    const result = typeof answered === "function" ? await answered(options ?? {}) : answered;
    saveStored();
    return copyAsJson(result);
  };

  const toPlugin = ([name, methods]) => {
    const calling = Object.entries(methods).map(([method, perform]) => [
      method,
      createPluginMethod(name, method, perform),
    ]);
    const removeAllListeners = async () => {
      for (const key of Object.keys(listeners)) if (key.startsWith(`${name} `)) delete listeners[key];
    };
    return [name, { ...Object.fromEntries(calling), addListener: addListener(name), removeAllListeners }];
  };

  /** If the page has ever listened to the Back button, the shell no longer goes back by itself until the next load. */
  let isBackHandledByPage = false;
  const listenOnDocument = document.addEventListener;
  document.addEventListener = (event, ...listener) => {
    if (event === "backbutton") isBackHandledByPage = true;
    listenOnDocument.call(document, event, ...listener);
  };
  const goBack = () => (isBackHandledByPage ? document.dispatchEvent(new Event("backbutton")) : history.back());

  window.phone = { calls, emit, answer, goBack };
  window.deviceInfo = { platform };
  /** Simulates the survey service. The native shell adds it to the page itself, and its functions take callbacks. */
  let isSurveyServiceOn = false;
  window.medalliaDigital = {
    logLevel: { OFF: "Off", ERROR: "Errors", DEBUG: "Everything" },
    setLogLevel: (level) => calls.push({ plugin: "Survey", method: "setLogLevel", options: level }),
    setCustomParameters: (parameters) =>
      calls.push({ plugin: "Survey", method: "setCustomParameters", options: parameters }),
    init: (_token, onSuccess, onFailure) => {
      if (isSurveyServiceOn)
        return setTimeout(onFailure, 0, { code: 1003, message: "The SDK has been started already" });
      isSurveyServiceOn = true;
      return setTimeout(onSuccess, 0, "started");
    },
    showForm: (formId, onSuccess, onFailure) => {
      calls.push({ plugin: "Survey", method: "showForm", options: { formId } });
      if (!isSurveyServiceOn) return setTimeout(onFailure, 0, { message: "The SDK hasn't been started" });
      const form = addOverlay(
        "form",
        { ariaLabel: "Survey" },
        "inset:0;background:#fff;padding:32px 24px;display:grid;gap:20px",
      );
      form.style.alignContent = "start";
      form.innerHTML = `<h1>How was your excursion?</h1>
        <label>Tell us about it<br><textarea rows="5" style="width:100%;font:inherit"></textarea></label>
        <button style="padding:14px;font:inherit">Send</button>`;
      return form.addEventListener("submit", (event) => {
        event.preventDefault();
        form.remove();
        onSuccess();
      });
    },
  };
  window.Capacitor = {
    Plugins: Object.fromEntries(Object.entries(plugins).map(toPlugin)),
    getPlatform: () => platform,
    isNativePlatform: () => true,
    isPluginAvailable: (name) => name in plugins,
    registerPlugin: (name) => window.Capacitor.Plugins[name],
    convertFileSrc: (path) => path.replace("file://", `${location.origin}/_capacitor_file_`),
    addListener: addListener("bridge"),
    removeAllListeners: noop,
  };
  window.addEventListener("load", () => {
    document.dispatchEvent(new Event("deviceready"));
    showDueNotifications();
  });
})();
