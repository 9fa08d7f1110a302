import { execFileSync } from 'node:child_process';
import { appendFileSync } from 'node:fs';
import {
  AndroidConfig,
  type ConfigPlugin,
  type Mod,
  withAndroidColorsNight,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
  withPodfile,
  withProjectBuildGradle,
} from 'expo/config-plugins';

/* Expo config plugins for what the native projects need beyond Expo's own settings. */

/**
 * All builds include Firebase. With static frameworks, its packages must come from CocoaPods instead of Swift Package
 * Manager.
 */
export const withFirebasePods: ConfigPlugin = (config) =>
  withPodfile(config, (podfile) => {
    podfile.modResults.contents = [
      '$RNFirebaseDisableSPM = true',
      // The app has no ads.
      '$RNFirebaseAnalyticsWithoutAdIdSupport = true',
      podfile.modResults.contents,
    ].join('\n');
    return podfile;
  });

/** Sets the accent colour of Android's native dialogs, which are green by default. */
export const withDialogColors =
  (dark: string): ConfigPlugin =>
  (config) => {
    const styled = withAndroidStyles(config, (styles) => {
      const accent = {
        name: 'colorAccent',
        value: '@color/colorPrimary',
        parent: AndroidConfig.Styles.getAppThemeGroup(),
      };
      styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, { add: true, ...accent });
      return styles;
    });
    // In light mode, `colorPrimary` is `primaryColor` in `app.config.ts`.
    return withAndroidColorsNight(styled, (colors) => {
      const primary = { name: 'colorPrimary', value: dark };
      colors.modResults = AndroidConfig.Colors.assignColorValue(colors.modResults, primary);
      return colors;
    });
  };

/** Makes the camera optional. Otherwise Google Play hides the app on tablets without a rear camera. */
export const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest['uses-feature'] = ['android.hardware.camera', 'android.hardware.camera.autofocus'].map(
      (name) => ({ $: { 'android:name': name, 'android:required': 'false' } }),
    );
    return android;
  });

/**
 * Configures the HTTP client on Android.
 * - Requests with a body are sent only once. OkHttp otherwise repeats them when the connection is lost before the
 * response, which could place an order or open a door twice. The app checks the outcome itself.
 * - Pings detect dead connections, on which requests would otherwise hang for about 15 minutes.
 * - Uploads have their own connections without pings: on a slow connection, pings wait behind the file, so a working
 * connection would be closed.
 */
export const withAndroidHttpClient: ConfigPlugin = (config) =>
  withMainApplication(config, (application) => {
    application.modResults.contents = application.modResults.contents
      .replace(
        'import com.facebook.react.PackageList\n',
        `$&import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okio.BufferedSink
`,
      )
      .replace(
        'super.onCreate()\n',
        `$&    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory { createHttpClient(this) })
`,
      )
      .concat(httpClientCode);
    return application;
  });

const httpClientCode = `
private fun createHttpClient(application: Application): OkHttpClient {
  val fileClient = OkHttpClientProvider.createClientBuilder(application).build()
  return fileClient.newBuilder()
    .connectionPool(ConnectionPool())
    .pingInterval(10, TimeUnit.SECONDS)
    .addInterceptor { chain ->
      val request = chain.request()
      val body = request.body ?: return@addInterceptor chain.proceed(request)
      val sentOnce = request.newBuilder().method(request.method, BodySentOnce(body)).build()
      if (body.contentType()?.type != "multipart") return@addInterceptor chain.proceed(sentOnce)
      val upload = fileClient.newCall(sentOnce)
      upload.timeout().timeout(chain.call().timeout().timeoutNanos(), TimeUnit.NANOSECONDS)
      upload.execute()
    }
    .build()
}

private class BodySentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun isOneShot() = true
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
`;

/**
 * Updates the activity's intent when a link or push opens the running app. Otherwise Android repeats the first intent
 * when it recreates the activity, and a later one is lost if it arrives before the JavaScript has loaded.
 */
export const withOnNewIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    activity.modResults.contents = activity.modResults.contents
      .replace('import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n')
      .replace(
        '    super.onCreate(null)\n',
        '    if (savedInstanceState != null) intent = Intent()\n    super.onCreate(null)\n',
      )
      .replace(
        /}\s*$/,
        `
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
}
`,
      );
    return activity;
  });

/**
 * Applies `patches/` when the native projects are generated, since build servers may install packages with npm alone.
 */
export const withPatchedPackages: ConfigPlugin = (config) => {
  const patch: Mod = (project) => {
    execFileSync('node', ['scripts/install.mjs'], { cwd: project.modRequest.projectRoot, stdio: 'inherit' });
    return project;
  };
  return withDangerousMod(withDangerousMod(config, ['android', patch]), ['ios', patch]);
};

/**
 * Adds `APP_RELEASE=1` to projects generated for the stores. The settings are read again during the build, and IDEs
 * don't have the variables of the shell. The build then fails if a required setting is missing.
 */
export const withReleaseSettings: ConfigPlugin = (config) => {
  const android = withProjectBuildGradle(config, (gradle) => {
    gradle.modResults.contents += `
allprojects {
  tasks.withType(Exec).configureEach { environment 'APP_RELEASE', '1' }
}
`;
    return gradle;
  });
  return withDangerousMod(android, [
    'ios',
    (ios) => {
      appendFileSync(`${ios.modRequest.platformProjectRoot}/.xcode.env`, 'export APP_RELEASE=1\n');
      return ios;
    },
  ]);
};
