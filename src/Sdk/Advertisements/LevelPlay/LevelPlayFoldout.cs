/*
 * Gives testers the values by which the network, the consent platform and attribution know this
 * game, and lets them copy them. FillContent reads the settings once and lays out the page from
 * top to bottom: identifiers, the buttons for the test suite and the check, the adapters, and the
 * ids of the places. The adapters come from LevelPlayAdapterVersionInfo, the ids from the
 * settings.
 */
using System.Text;
using Device;
using Orlith.Advertisements.UserJourney;
using Orlith.Attribution;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Shows how the network knows the game, which places it sells, and through which partners.</summary>
public sealed class LevelPlayFoldout : ITesterGUIFoldout
{
    /// <summary>
    /// Sets the order of both the list of ids and the counts in Validate; a format left out here
    /// would be missing from both.
    /// </summary>
    private static readonly AdFormat[] Formats = [AdFormat.Rewarded, AdFormat.Interstitial, AdFormat.Banner];

    public string Name => "LevelPlay";

    public void FillContent(ElementFactory factory)
    {
        var settings = Core.Config.GetConfigNode<LevelPlayConfigNode>();
        factory.AddCopiableValue("App Key", settings.AppKey);
        factory.AddCopiableValue("AdMob ID", settings.AdMobAppId);
        factory.AddCopiableValue("Service ID", settings.ServiceId);
        if (Core.GetService<IUserJourneyService>() is { } journey)
            factory.AddTextField("User Id (User Journey)", journey.UserId, journey.ChangeUserId);
        factory.AddCopiableValue(
            "UserJourney Attribution Id (UniqueDeviceId)",
            Core.GetService<IAttributionService>()?.UniqueDeviceId
        );
        var row = factory.AddRow();
        row.AddButton("Test Suite", OpenSuite);
        row.AddButton("Validate Integration", () => Validate(factory, settings));
        AddAdapters(factory);
        var ids = factory.AddSubFactory("Ad Unit Ids");
        // Each id gets a row of its own, labelled with its format. Rewarded ids "a, b" give two
        // rows called Rewarded, and an empty setting gives none.
        foreach (var format in Formats)
        foreach (var id in settings.GetAdUnitIds(format))
            ids.AddCopiableValue($"{format}", id);
    }

    private static void OpenSuite()
    {
        LevelPlayInitializer.Current.StartAsync().Forget();
        Handset.Current.Mediation.Inspector.Open();
    }

    /// <summary>
    /// Looks only at the settings and at the network's state at the moment of the click, and asks
    /// the network nothing. A start that is still on its way is therefore reported as not started.
    /// </summary>
    private static void Validate(ElementFactory factory, LevelPlayConfigNode settings)
    {
        factory.LogResult(settings.AppKey.Length > 0 ? "The app key is set" : "The app key is MISSING");
        factory.LogResult(
            Handset.Current.Mediation.HasStarted ? "The network has started" : "The network has NOT started"
        );
        foreach (var format in Formats)
            factory.LogResult($"{format}: {settings.GetAdUnitIds(format).Count} places");
    }

    private static void AddAdapters(ElementFactory factory)
    {
        var adapters = LevelPlayAdapterVersionInfo.AdapterList;
        if (adapters.Count == 0)
        {
            factory.AddLabel("Adapter info not available.");
            return;
        }
        var part = factory.AddSubFactory("Adapter Versions");
        part.AddButton("Copy adapter versions", Copy);
        foreach (var adapter in adapters)
            part.AddLabel($"{adapter.Name} {adapter.Version}");

        void Copy()
        {
            // Makes one line for each partner under a heading, such as "Name: 1.2", so that the
            // whole list can be pasted as plain text.
            var list = new StringBuilder("Adapters:\n");
            foreach (var adapter in adapters)
                list.Append($"{adapter.Name}: {adapter.Version}\n");
            InputState.Current.Clipboard.Text = list.ToString();
        }
    }
}
