/*
 * Shows the fetched values, the values that the game has read, and the local overrides. The local
 * variable shown holds the dictionary on display: Fill replaces it and refreshes the list, whose
 * callback reads the variable again. Fetches and updates both end in Fill. The overrides are a
 * snapshot taken when the page is filled, and switching them is remembered for the next start.
 */
using Orlith.TesterGUI;

namespace Orlith.Firebase;

/// <summary>The remote values of a released game, and their replacements on this device.</summary>
public sealed class FirebaseRemoteConfigFoldout : ITesterGUIFoldout
{
    public string Name => "Firebase Remote Config";

    public void FillContent(ElementFactory factory)
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } service)
        {
            factory.AddLabel("Firebase remote config service not available.");
            return;
        }
        var settings = Core.Config.GetConfigNode<FirebaseRemoteConfigConfigNode>();
        var row = factory.AddRow();
        var shown = service.RemoteConfig;
        // The callback captures the variable, not its present value, so each refresh lists
        // whatever Fill stored last.
        var values = factory.AddSubFactory("Remote Values", part => List(part, shown, settings));
        row.AddButton("Fetch Remote Config", Fetch);
        service.RemoteConfigUpdated += OnUpdated;
        // The service outlives the page. Without this it would keep the page alive and go on
        // filling it.
        factory.Destroyed += () => service.RemoteConfigUpdated -= OnUpdated;
        Fill(shown);
        factory.AddSubFactory($"Known Values ({KnownRemoteValues.All.Count})", ListKnown);
        AddOverrides(factory, settings);

        // Takes the values from the service, because Fill needs an IDictionary and the event
        // passes a read-only one.
        void OnUpdated(IReadOnlyDictionary<string, string> all, IReadOnlyList<string> changed) =>
            Fill(service.RemoteConfig);

        void Fetch()
        {
            // The page is empty until the answer comes, to show that there is one.
            Fill(new Dictionary<string, string>());
            service.FetchRemoteConfig(
                Fill,
                () =>
                {
                    // Brings back the values that the service still has, since the page was
                    // emptied before the fetch.
                    Fill(service.RemoteConfig);
                    factory.LogResult("Fetch failed.");
                }
            );
        }

        void Fill(IDictionary<string, string> received)
        {
            // Must be assigned before Refresh, which runs the list's callback.
            shown = received;
            values.Text = $"Remote Values ({shown.Count})";
            values.Refresh();
        }
    }

    private static void List(
        ElementFactory part,
        IDictionary<string, string> values,
        FirebaseRemoteConfigConfigNode settings
    )
    {
        foreach (var (key, value) in values.OrderBy(static pair => pair.Key, StringComparer.Ordinal))
        {
            var own = settings.OverrideValues.Find(one => one.Key == key);
            // An override is marked as used only if the switch and the entry are both on. With the
            // switch off, or the entry disabled, the key gets " [Override Available]".
            var mark =
                own == null ? ""
                : settings.UseOverrideValues && own.Enabled ? " [Override]"
                : " [Override Available]";
            part.AddValueLabel(key, Show(key, value) + mark);
        }
        if (values.Count == 0)
            part.AddLabel("No values received (Please fetch).");
    }

    private static void ListKnown(ElementFactory part)
    {
        foreach (var (key, value) in KnownRemoteValues.All)
        {
            // Asks for the present value each time the list is built. Both sides are texts, so a
            // default of 5 and a current 5 match and no default is shown.
            var current = value.Current();
            part.AddValueLabel(
                key,
                Show(key, current) + (current == value.Default ? "" : $" (usually {value.Default})")
            );
        }
    }

    /// <summary>
    /// An empty value is shown as it is, even for a secret key, so a tester can see that it is
    /// missing.
    /// </summary>
    internal static string Show(string key, string value) =>
        value.Length > 0 && Secrets.IsNamed(key) ? Secrets.Shown : value;

    private static void AddOverrides(ElementFactory factory, FirebaseRemoteConfigConfigNode settings)
    {
        // Disabled entries and those without a key are left out. If none remain, the switch isn't
        // offered at all.
        var own = settings.OverrideValues.Where(static one => one.IsActive).ToArray();
        if (own.Length == 0)
            return;

        // Hidden until the switch is touched. It then stays visible, even if the switch is set
        // back.
        var quit = new ButtonElement("Quit: changes apply at the next start", Application.Quit) { IsShown = false };
        factory.AddToggle(
            $"Use {own.Length} overrides",
            settings.UseOverrideValues,
            isOn =>
            {
                settings.UseOverrideValues = isOn;
                quit.IsShown = true;
            }
        );
        factory.Add(quit);
        // In this case UseOverrideValues reads false whatever the switch has stored.
        if (!settings.AllowsOverrideValues)
            factory.AddLabel("Overrides are disabled globally.");
        var box = factory.AddRoundedBox();
        foreach (var one in own)
            box.AddLabel($"{one.Key}: {Show(one.Key, one.Value)}");
    }
}
