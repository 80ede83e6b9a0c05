package ro.pemix.app;

import android.webkit.WebResourceResponse;
import java.io.IOException;
import org.apache.cordova.CordovaPlugin;
import org.apache.cordova.CordovaPluginPathHandler;

/**
 * Answers the path of a screen, such as "/customer/journal", with the app's page. Without this class, Android's web view
 * would look for a file of that name, and show an error.
 */
public class PagePaths extends CordovaPlugin {
    @Override
    public CordovaPluginPathHandler getPathHandler() {
        return new CordovaPluginPathHandler(this::openPage);
    }

    /** `path` has no "/" at its start. For null, Cordova asks its other plugins, and then looks for a file. */
    private WebResourceResponse openPage(String path) {
        String name = path.substring(path.lastIndexOf('/') + 1);
        // Paths that begin with "__cdvfile_" belong to the file plugin.
        if (name.contains(".") || path.startsWith("__cdvfile_")) return null;
        try {
            return new WebResourceResponse("text/html", "utf-8", cordova.getContext().getAssets().open("www/index.html"));
        } catch (IOException error) {
            return null;
        }
    }
}
