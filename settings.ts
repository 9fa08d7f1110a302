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
  /** The identifier of the app in both stores. */
  appId: string;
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

/** A released build speaks only to encrypted addresses, and names those of its operator platform. */
export function readBuildSettings(environment: Environment): BuildSettings {
  const isRelease = environment.APP_RELEASE === '1';
  const text = (name: string) => environment[name]?.trim() || undefined;

  const color = (name: string, fallback: string) => {
    // In a file, what follows a # without quotes is a comment, and leaves nothing.
    const value = environment[name]?.trim() ?? fallback;
    if (!/^#[0-9a-f]{6}$/i.test(value))
      throw new Error(`${name} must be a colour like "#1a73e8", in quotes, not "${value}".`);
    return value;
  };

  const address = (name: string, scheme: 'http' | 'ws' = 'http') => {
    const value = text(name);
    const schemes = isRelease ? [`${scheme}s:`] : [`${scheme}s:`, `${scheme}:`];
    if (value && !schemes.some((each) => value.startsWith(each)))
      throw new Error(`${name} must begin with ${scheme}s://, not "${value}".`);
    return value;
  };

  const platformAddress = (name: string, scheme?: 'http' | 'ws') => {
    const value = address(name, scheme);
    if (!value && isRelease) throw new Error(`${name} must be set for a released build.`);
    return value?.replace(/\/+$/, '');
  };

  const hasFirebase = Boolean(text('GOOGLE_SERVICES_ANDROID'));
  if (hasFirebase !== Boolean(text('GOOGLE_SERVICES_IOS')))
    throw new Error('GOOGLE_SERVICES_ANDROID and GOOGLE_SERVICES_IOS must be set together.');

  return {
    isRelease,
    networkId: text('NETWORK_ID') ?? 'network-1',
    appName: text('APP_NAME') ?? 'Harbor Workspaces',
    appId: text('APP_ID') ?? 'app.workspace.demo',
    urlScheme: text('URL_SCHEME') ?? 'workspace',
    associatedDomains: (text('ASSOCIATED_DOMAINS') ?? '').split(',').flatMap((domain) => domain.trim() || []),
    colorHumanAccent: color('COLOR_HUMAN_ACCENT', '#00658f'),
    colorMaterialSource: color('COLOR_MATERIAL_SOURCE', '#00658f'),
    apiAddress: platformAddress('API_ADDRESS'),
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
