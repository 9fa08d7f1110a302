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

/*
 * What the native projects need beyond the settings that Expo knows.
 */

/** Firebase is linked into every build; beside static frameworks its packages have to come from CocoaPods. */
export const withFirebasePods: ConfigPlugin = (config) =>
  withPodfile(config, (podfile) => {
    podfile.modResults.contents = [
      '$RNFirebaseDisableSPM = true',
      // The app shows no advertisements.
      '$RNFirebaseAnalyticsWithoutAdIdSupport = true',
      podfile.modResults.contents,
    ].join('\n');
    return podfile;
  });

/** Android draws alerts, lists and calendars itself, and would do so in a green of its own. */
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
    // By day it is the `primaryColor` of the settings.
    return withAndroidColorsNight(styled, (colors) => {
      const primary = { name: 'colorPrimary', value: dark };
      colors.modResults = AndroidConfig.Colors.assignColorValue(colors.modResults, primary);
      return colors;
    });
  };

/** Google Play would hide the app from tablets that have no camera at the back. */
export const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest['uses-feature'] = ['android.hardware.camera', 'android.hardware.camera.autofocus'].map(
      (name) => ({ $: { 'android:name': name, 'android:required': 'false' } }),
    );
    return android;
  });

/**
 * Where a connection breaks before the answer, Android sends the same again by itself: something is ordered, or a door
 * opened, twice, and the app hears of one. So what has a body goes out once, and the app looks what became of it.
 *
 * A connection that has died without a word is kept for about a quarter of an hour, and each request on it hangs. With
 * pings it is given up, and another one takes its place. Files have connections of their own, without pings: on a slow
 * line these wait behind the file, and a connection that does its work would count as dead.
 */
export const withNetworkClient: ConfigPlugin = (config) =>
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
        `$&    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory { createNetworkClient(this) })
`,
      )
      .concat(networkClient);
    return application;
  });

const networkClient = `
private fun createNetworkClient(application: Application): OkHttpClient {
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
 * Android gives the app's window what opened it first, a link or a push, whenever it makes the window anew. What comes
 * later it only tells, and nobody hears it while the app's code is still on its way, after the system had ended the app.
 */
export const withLatestIntent: ConfigPlugin = (config) =>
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

/** A machine that builds for the stores may have its packages from npm alone, without what `patches/` mends in them. */
export const withPatches: ConfigPlugin = (config) => {
  const patch: Mod = (project) => {
    execFileSync('node', ['scripts/install.mjs'], { cwd: project.modRequest.projectRoot, stdio: 'inherit' });
    return project;
  };
  return withDangerousMod(withDangerousMod(config, ['android', patch]), ['ios', patch]);
};

/**
 * The settings are read again while a project is built, and an IDE knows nothing of the shell: a project that was
 * generated for the stores asks for released settings itself, and fails without them.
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
