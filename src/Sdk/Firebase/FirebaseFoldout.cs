/*
 * Two tester pages for analytics that share one test event. The first also shows the consent and
 * fetches the remote values into the game's log. Both look up the analytics service when the page
 * is filled and keep it for their buttons, while the remote config service is looked up at each
 * click.
 */
using Orlith.TesterGUI;

namespace Orlith.Firebase;

public sealed class FirebaseFoldout : ITesterGUIFoldout
{
    public string Name => "Firebase";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IFirebaseService>() is not { } service)
        {
            factory.AddLabel("No Firebase service.");
            return;
        }
        // Passed as a function, so that the status can be read again after the player's answer
        // changes.
        factory.AddBoolStatus("Has consent", () => service.HasConsent);
        factory.AddButton("Test Event", () => SendTestEvent(factory, service));
        factory.AddButton("Fetch Remote Config", () => Fetch(factory));
    }

    private static void Fetch(ElementFactory factory)
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } service)
        {
            factory.LogResult("No FirebaseRemoteConfig");
            return;
        }
        service.FetchRemoteConfig(
            values =>
            {
                // Only the count goes to the page; the values go to the game's log. Show masks
                // those whose keys name a secret before they get there.
                factory.LogResult($"Config Received: {values.Count} values");
                foreach (var (key, value) in values)
                    GameLog.Current.Message($"Firebase: {key}={FirebaseRemoteConfigFoldout.Show(key, value)}");
            },
            () => factory.LogResult("Fetch failed")
        );
    }

    /// <summary>
    /// Sends a float, a text and an int, all of which LogEvent keeps. The result depends on
    /// HasConsent, because LogEvent itself doesn't tell whether it wrote anything.
    /// </summary>
    internal static void SendTestEvent(ElementFactory factory, IFirebaseService service)
    {
        service.LogEvent(
            "testEvent",
            new Dictionary<string, object?>
            {
                ["keyA"] = 1f,
                ["keyB"] = "val2",
                ["keyC"] = 15,
            }
        );
        factory.LogResult(
            service.HasConsent ? $"testEvent is in {FirebaseService.LogName}" : "Nothing is sent without consent"
        );
    }
}

public sealed class FirebaseSDKFoldout : ITesterGUIFoldout
{
    public string Name => "FirebaseSDK";

    public void FillContent(ElementFactory factory)
    {
        // Without the service the page stays empty.
        if (Core.GetService<IFirebaseService>() is { } service)
            factory.AddButton("Test Event", () => FirebaseFoldout.SendTestEvent(factory, service));
    }
}
