import { hexFromArgb } from '@material/material-color-utilities';
import { getDynamicScheme } from './src/ui/theme/getDynamicScheme';

/**
 * The build settings: fixed for the life of a build, read from the environment, checked here once.
 * Every setting has a value that works against the stand-in server of `server/`.
 */
export interface BuildSettings {
  /** Whether people get this build from a store; only such builds go without the development tools. */
  isRelease: boolean;
  /** The operator network that this build serves. */
  networkId: string;
  appName: string;
  /** The identifier of the app in both stores, which keep it for good. */
  appId: string;
  appVersion: string;
  /** Both stores take each number once. */
  buildNumber: number;
  /** The app's own URL scheme, without "://". */
  urlScheme: string;
  /** Web hosts whose links open the app. */
  associatedDomains: string[];
  /** Colour of the in-app browser's controls. */
  colorHumanAccent: string;
  /** The seed from which all colours of the app are derived. */
  colorMaterialSource: string;
  /** Base addresses; without them the app speaks to the machine that it was loaded from. */
  apiAddress?: string;
  webSocketAddress?: string;
  websiteAddress?: string;
  /** Address of a network's own pages, with `{subdomain}` in the network's place. */
  hostedWebAddress?: string;
  /** Address of the maps on which locations are looked up. */
  mapsAddress: string;
  /** Address of Archilogic, which has the floor plans; unreleased builds ask the machine that they were loaded from. */
  archilogicAddress?: string;
  /** Address of the page that lists more outside services; without it nothing leads there. */
  integrationsAddress?: string;
  /** Address of the article that helps when Kisi, which opens the doors, refuses somebody; without it nothing leads there. */
  kisiHelpAddress?: string;
  /** Outside services: without a value they are not started. */
  crashReportDsn?: string;
  analyticsKey?: string;
  intercomAppId?: string;
  intercomAndroidKey?: string;
  intercomIosKey?: string;
  /** Whether pushes and app analytics are part of the build; their settings are files, which `app.config.ts` names. */
  hasFirebase: boolean;
}

type Environment = Record<string, string | undefined>;

/** Without one of these, a release would be a part of the demo. */
const neededForRelease = [
  'NETWORK_ID',
  'APP_NAME',
  'APP_ID',
  'URL_SCHEME',
  'API_ADDRESS',
  'WEB_SOCKET_ADDRESS',
  'WEBSITE_ADDRESS',
  'HOSTED_WEB_ADDRESS',
];

/** Says at once what phones and stores would refuse much later, or never take notice of. */
export function readBuildSettings(environment: Environment): BuildSettings {
  const isRelease = environment.APP_RELEASE === '1';
  const text = (name: string) => environment[name]?.trim() || undefined;

  const hasFirebase = Boolean(text('GOOGLE_SERVICES_ANDROID'));
  if (hasFirebase !== Boolean(text('GOOGLE_SERVICES_IOS')))
    throw new Error('GOOGLE_SERVICES_ANDROID and GOOGLE_SERVICES_IOS must be set together.');

  // Pushes bear it.
  const needed = hasFirebase ? [...neededForRelease, 'NOTIFICATION_ICON'] : neededForRelease;
  const missing = needed.filter((name) => isRelease && !text(name));
  if (missing.length) throw new Error(`A released build needs ${missing.join(', ')}.`);

  const match = (name: string, value: string, pattern: RegExp, example: string) => {
    if (!pattern.test(value)) throw new Error(`${name} must look like ${example}, not "${value}".`);
    return value;
  };

  const color = (name: string, fallback: string) =>
    // In a file, what follows a # without quotes is a comment, and leaves nothing.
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

  // Android takes only links to a host in small letters.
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
    // Android counts no further than that.
    buildNumber: Number(match('BUILD_NUMBER', text('BUILD_NUMBER') ?? '1', /^([1-9]\d{0,8}|1\d{9}|20\d{8})$/, '42')),
    urlScheme: match('URL_SCHEME', text('URL_SCHEME') ?? 'workspace', /^[a-z][a-z\d+.-]*$/, 'work'),
    associatedDomains: domains
      .flatMap((domain) => domain.trim() || [])
      .map((domain) => match('ASSOCIATED_DOMAINS', domain, /^([a-z\d-]+\.)+[a-z][a-z\d-]*$/, 'work.example.com')),
    colorHumanAccent: color('COLOR_HUMAN_ACCENT', colorMaterialSource),
    colorMaterialSource,
    // Each path begins with it.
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

const roles = [
  'background',
  'onBackground',
  'error',
  'onError',
  'errorContainer',
  'onErrorContainer',
  'outline',
  'primary',
  'onPrimary',
  'primaryContainer',
  'onPrimaryContainer',
  'secondaryContainer',
  'onSecondaryContainer',
  'surface',
  'onSurface',
  'surfaceContainerLow',
  'surfaceVariant',
  'onSurfaceVariant',
] as const;

/** The colours that screens are drawn with. */
export type Palette = Record<(typeof roles)[number], string>;

/** Computed once for a build, from its seed: on a phone that would hold up every start. */
export function createPalettes({ colorMaterialSource }: BuildSettings): Record<'dark' | 'light', Palette> {
  const create = (isDark: boolean) => {
    const scheme = getDynamicScheme(colorMaterialSource, isDark);
    return Object.fromEntries(roles.map((role) => [role, hexFromArgb(scheme[role])])) as Palette;
  };
  return { dark: create(true), light: create(false) };
}
