/** Build settings, read from environment variables. By default, they work with the mock server. */
export interface BuildSettings {
  /** Whether this is a build for the stores, without development tools. */
  isRelease: boolean;
  /** The operator's network. */
  networkId: string;
  appName: string;
  /** Identifier in both stores, which can't be changed later. */
  appId: string;
  appVersion: string;
  /** Both stores accept each number only once. */
  buildNumber: number;
  /** URL scheme for deep links, without "://". */
  urlScheme: string;
  /** Hosts whose links open the app. */
  associatedDomains: string[];
  /** Colour of the buttons in the in-app browser. */
  colorHumanAccent: string;
  /** Seed colour of the palettes. */
  colorMaterialSource: string;
  /** Base URLs. By default, the app uses the computer that serves its code. */
  apiAddress?: string;
  webSocketAddress?: string;
  websiteAddress?: string;
  /** Base URL of the network's own website, with the placeholder `{subdomain}`. */
  hostedWebAddress?: string;
  /** Base URL for map links to locations. */
  mapsAddress: string;
  /**
   * Base URL of Archilogic's API for floor plans. By default, development builds use the computer that serves their
   * code.
   */
  archilogicAddress?: string;
  /** URL of a page with more integrations. Without it, the link is hidden. */
  integrationsAddress?: string;
  /** URL of a help page for problems with Kisi's door locks. Without it, the link is hidden. */
  kisiHelpAddress?: string;
  /** Keys of third-party services, which are disabled without them. */
  crashReportDsn?: string;
  analyticsKey?: string;
  intercomAppId?: string;
  intercomAndroidKey?: string;
  intercomIosKey?: string;
  /**
   * Whether the build includes push notifications and Firebase Analytics. Their settings are files, see
   * `app.config.ts`.
   */
  hasFirebase: boolean;
}

type Environment = Record<string, string | undefined>;

/** Settings without a useful default in release builds. */
const requiredForRelease = [
  'NETWORK_ID',
  'APP_NAME',
  'APP_ID',
  'URL_SCHEME',
  'API_ADDRESS',
  'WEB_SOCKET_ADDRESS',
  'WEBSITE_ADDRESS',
  'HOSTED_WEB_ADDRESS',
];

/** Reads and validates the settings, because devices and stores would report mistakes much later or not at all. */
export function readBuildSettings(environment: Environment): BuildSettings {
  const isRelease = environment.APP_RELEASE === '1';
  const text = (name: string) => environment[name]?.trim() || undefined;

  const hasFirebase = Boolean(text('GOOGLE_SERVICES_ANDROID'));
  if (hasFirebase !== Boolean(text('GOOGLE_SERVICES_IOS')))
    throw new Error('GOOGLE_SERVICES_ANDROID and GOOGLE_SERVICES_IOS must be set together.');

  // The icon of push notifications.
  const needed = hasFirebase ? [...requiredForRelease, 'NOTIFICATION_ICON'] : requiredForRelease;
  const missing = needed.filter((name) => isRelease && !text(name));
  if (missing.length) throw new Error(`A release build requires ${missing.join(', ')}.`);

  const match = (name: string, value: string, pattern: RegExp, example: string) => {
    if (!pattern.test(value)) throw new Error(`${name} must look like ${example}, not "${value}".`);
    return value;
  };

  const color = (name: string, fallback: string) =>
    // An unquoted colour in a `.env` file is a comment, which leaves an empty value.
    match(name, environment[name]?.trim() ?? fallback, /^#[0-9a-f]{6}$/i, '"#1a73e8", in quotes');

  const address = (name: string, scheme: 'http' | 'ws' = 'http') => {
    const value = text(name);
    if (!value) return undefined;
    if (!value.startsWith(`${scheme}s://`) && (isRelease || !value.startsWith(`${scheme}://`)))
      throw new Error(`${name} must begin with ${scheme}s://, not "${value}".`);
    // An unquoted ${subdomain} in `.env` is replaced by an empty string, which leaves "https://.example.com".
    const host = /^\w+:\/\/([^/?#:]*)/.exec(value.replace('{subdomain}', 'subdomain'))?.[1] ?? '';
    if (!/^[a-z\d]([a-z\d-]*[a-z\d])?(\.[a-z\d]([a-z\d-]*[a-z\d])?)*$/i.test(host))
      throw new Error(`${name} needs a valid host name, not "${value}".`);
    return value;
  };

  const platformAddress = (name: string, scheme?: 'http' | 'ws') => address(name, scheme)?.replace(/\/+$/, '');

  // Android only supports lowercase hosts in app links.
  const domains = (text('ASSOCIATED_DOMAINS') ?? '').toLowerCase().split(',');
  const colorMaterialSource = color('COLOR_MATERIAL_SOURCE', '#00658f');

  return {
    isRelease,
    networkId: text('NETWORK_ID') ?? 'network-1',
    appName: text('APP_NAME') ?? 'Harbor Workspaces',
    appId: match(
      'APP_ID',
      text('APP_ID') ?? 'app.workspace.demo',
      /^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i,
      'com.example.work',
    ),
    appVersion: match('APP_VERSION', text('APP_VERSION') ?? '1.0.0', /^\d+(\.\d+){0,2}$/, '2.1.7'),
    // Maximum of Android's `versionCode`.
    buildNumber: Number(match('BUILD_NUMBER', text('BUILD_NUMBER') ?? '1', /^([1-9]\d{0,8}|1\d{9}|20\d{8})$/, '42')),
    urlScheme: match('URL_SCHEME', text('URL_SCHEME') ?? 'workspace', /^[a-z][a-z\d+.-]*$/, 'work'),
    associatedDomains: domains
      .flatMap((domain) => domain.trim() || [])
      .map((domain) => match('ASSOCIATED_DOMAINS', domain, /^([a-z\d-]+\.)+[a-z][a-z\d-]*$/, 'work.example.com')),
    colorHumanAccent: color('COLOR_HUMAN_ACCENT', colorMaterialSource),
    colorMaterialSource,
    // Remove "/api", because the paths of the API already start with it.
    apiAddress: platformAddress('API_ADDRESS')?.replace(/\/api$/, ''),
    webSocketAddress: platformAddress('WEB_SOCKET_ADDRESS', 'ws'),
    websiteAddress: platformAddress('WEBSITE_ADDRESS'),
    hostedWebAddress: platformAddress('HOSTED_WEB_ADDRESS'),
    mapsAddress: address('MAPS_ADDRESS') ?? 'https://www.google.com',
    archilogicAddress: address('ARCHILOGIC_ADDRESS') ?? (isRelease ? 'https://api.archilogic.com' : undefined),
    integrationsAddress: address('INTEGRATIONS_ADDRESS'),
    kisiHelpAddress: address('KISI_HELP_ADDRESS'),
    crashReportDsn: text('CRASH_REPORT_DSN'),
    analyticsKey: text('ANALYTICS_KEY'),
    intercomAppId: text('INTERCOM_APP_ID'),
    intercomAndroidKey: text('INTERCOM_ANDROID_KEY'),
    intercomIosKey: text('INTERCOM_IOS_KEY'),
    hasFirebase,
  };
}
