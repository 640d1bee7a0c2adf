/*
 * Works through the pages of the tester's overlay as a tester would, by the text on desk.Paper,
 * and checks what the presses do to the services and the simulated phone. Nearly all tests start
 * the whole SDK with one shared Configuration, so a change to it can touch several of them. Page
 * and part headings start with "> " while shut, buttons stand in brackets, and Press takes the
 * text without either. What takes time, such as loading or asking a server, needs the game to run
 * before the result is read.
 */
using Device;
using Orlith.Advertisements;
using Orlith.BusinessLogic;
using Orlith.GameServices;
using Orlith.TesterGUI;

namespace Orlith.Tests;

public sealed class PageTests
{
    /// <summary>
    /// These are the members of an object without its outer braces, because Configuration puts them
    /// inside its own node. They switch on pages that the tests below open by name.
    /// </summary>
    private const string Hidden = """
        "enabledStatusConfiguration": { "foldoutStatus": [
            { "foldoutName": "BasicInspectorFoldout", "enabled": true },
            { "foldoutName": "InspectorFoldout", "enabled": true },
            { "foldoutName": "CustomParameters", "enabled": true },
            { "foldoutName": "LevelPlayDebugFoldout", "enabled": true },
            { "foldoutName": "ConsoleLogReplayFoldout", "enabled": true }
        ] }
        """;

    /// <summary>
    /// Only the double braces are filled in; single ones belong to the JSON. Several tests lean on
    /// details here: "hens" has two leaderboard ids, 0 and 3, there is one consumable product, and
    /// the remote value "price" has an override.
    /// </summary>
    private const string Configuration = $$"""
        {
          "TesterGUIConfigNode": { {{Hidden}} },
          "GameServices": {
            "androidAchievements": [ { "name": "deed", "id": "2" } ],
            "androidLeaderboards": [ { "name": "hens", "id": "0" }, { "name": "hens", "id": "3" } ]
          },
          "LevelPlayConfigNode": { "adUnitsConfiguration": { "rewardedIds": "film-1, film-2", "bannerIds": "strip" } },
          "consent": { "consentTypeViewConfigurations": [
            { "consentType": "Legal", "consentViewTypeName": "Orlith.Privacy.Usercentrics.UsercentricsConsentView", "askForConsentAutomatically": true }
          ] },
          "iapsService": { "useSimulatedProviderOnDevice": true },
          "iapsAndroidGooglePlayStore": { "products": [
            { "productId": "gems", "storeProductId": "gems", "productType": 1 },
            { "productId": "hens", "storeProductId": "hens", "productType": 3 }
          ] },
          "core_firebaseRemoteConfig": { "overrideValues": [ { "key": "price", "value": "3" } ] }
        }
        """;

    [Fact]
    public void EveryPageCanBeOpenedAndShowsNoFailure()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        // Gives the page of custom parameters something to show.
        desk.Game.Add(new Turnable());
        desk.Overlay.Show();
        var pages = desk.Paper.Read().Where(static line => line.StartsWith("> ", StringComparison.Ordinal)).ToArray();
        // Guards against a paper without headings, with which the loop would check nothing and
        // pass.
        Assert.True(pages.Length > 20);

        // The parts are opened two levels deep. Most pages have no more.
        foreach (var page in pages)
        {
            desk.Paper.Press(page[2..]);
            // The list is made before anything is pressed, since each press changes the paper.
            // Other pages' headings are left out, so that only parts of this page are opened.
            var parts = desk.Paper.Read().Where(line => IsShut(line) && !pages.Contains(line)).Distinct().ToArray();
            foreach (var part in parts)
                desk.Paper.Press(part[2..]);
            Assert.DoesNotContain("Exception when filling content:", desk.Paper.Read());
            // Shuts the page again, so that its parts aren't taken for those of the next one.
            desk.Paper.Press(page[2..]);
        }
    }

    [Fact]
    public void ASimulatedPurchaseEndsAsTheTesterWishes()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        desk.Open("In App Purchases");
        desk.Paper.Press("Consumables (1)");
        // The heading carries a count, so the log is opened while that is still 0. It stays open
        // for both purchases.
        desk.Paper.Press("Logs: Consumables (0)");

        desk.Paper.Set("Expected Purchase Result", "Failed");
        desk.Paper.Set("Fail Reason", "UserCancelled");
        desk.Paper.Press("Purchase");
        Assert.Contains(
            desk.Paper.Read(),
            static line => line.EndsWith("PurchaseUpdated:Failed [gems]", StringComparison.Ordinal)
        );
        desk.Paper.Set("Expected Purchase Result", "Succeeded");
        desk.Paper.Press("Purchase");

        Assert.Contains(
            desk.Paper.Read(),
            static line => line.EndsWith("PurchaseUpdated:Succeeded [gems]", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void APurchaseThatIsOnlySimulatedIsReportedAsOneAndMakesAPayerUntilThatIsCleared()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var business = Core.GetService<IBusinessLogicService>()!;
        desk.Open("Pattern Selector");

        desk.Paper.Press("Simulate Purchase");
        Assert.True(business.PurchaseStatus.WasPurchaseMade);
        Assert.Contains("This user has just spent 2usd", desk.Paper.Read());
        desk.Paper.Press("Clear Purchase Status");
        Assert.False(business.PurchaseStatus.WasPurchaseMade);
        // Shut first, so that the lines read below aren't mixed with those of this page.
        desk.Paper.Press("Pattern Selector");

        desk.Open("Business Logic");
        // The heading is looked up by a part of its text and loses its two-character mark. Single
        // fails if there is none or more than one.
        desk.Paper.Press(
            desk.Paper.Read().Single(static line => line.Contains("Iap Revenue", StringComparison.Ordinal))[2..]
        );
        // The report was made before this page was opened, and clearing the purchase status hasn't
        // removed it.
        Assert.Contains(
            desk.Paper.Read(),
            static line => line.EndsWith("TEST_simulated_purchase for 2 TEST", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void CleaningUpLeavesNothingOfTheOldLifeAndTheServicesCanBeginAnew()
    {
        // If the handler below never runs, this entry stays and the last assertion fails, so a
        // missed check can't pass for an empty folder.
        string[] left = ["not looked"];
        using (var desk = Desk.OfWholeSdk(Configuration))
        {
            desk.Open("Cleanup");
            Preferences.SetInt("old", 1);
            desk.Paper.Press("Clear Player Prefs");
            // The first press only asks. Nothing may be deleted before Confirm.
            Assert.True(Preferences.Has("old"));
            desk.Paper.Press("Confirm");
            Assert.False(Preferences.Has("old"));

            desk.Paper.Press("Core Reinit");
            // The services end and start over several frames. The second cleanup has to work with
            // the services that have begun anew.
            desk.Game.WaitFor(static () => Core.IsInitialized, 15);
            desk.Game.RunFor(1);

            desk.Open("Cleanup");
            desk.Paper.Press("Clear Persistent Data Path and Quit");
            desk.Paper.Press("Confirm");
            // The path is kept while the game still runs. The folder is looked at only when the
            // game has ended, as files written on the way out would count as left over.
            var folder = Application.Folders.Persistent;
            desk.Game.Game.Ended += () => left = Directory.GetFileSystemEntries(folder);
        }
        Assert.Empty(left);
    }

    [Fact]
    public void FilmsCanBeTriedWithoutANetworkOnceTheServicesHaveBegunAnewWithDummies()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var display = Handset.Current.AdDisplay;
        display.Creatives = ["goose"];
        display.Opened += Phone.WatchToTheEnd;
        Web.HasNetwork = false;
        // There is a film and a viewer who watches to the end, so the missing network is the only
        // thing that can deny the reward.
        Assert.False(Watch());

        desk.Open("Advertisements Tester");
        // The press alone changes nothing yet; the dummies come with the reinit below.
        desk.Paper.Press("Dummy providers, from the next Core Reinit on");
        desk.Paper.Press("Cleanup");
        desk.Paper.Press("Core Reinit");
        desk.Game.RunFor(5);
        Assert.True(Watch());

        bool Watch()
        {
            var isRewarded = false;
            // The service is fetched at each call, so that the second try reaches the one made by
            // the reinit. If no result comes within 25 seconds, that counts as no reward.
            Core.GetService<IAdvertisementsService>()!
                .GetAdUnitController<IRewardedAdResult>()!
                .Show(result => isRewarded = result.WasRewarded);
            desk.Game.RunFor(25);
            return isRewarded;
        }
    }

    [Fact]
    public void AchievementsCanBeSetBackAndRankingsRead()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var account = Handset.Current.Account;
        desk.Open("Game Services");
        desk.Paper.Press("Achievements");

        desk.Paper.Press("Set 100");
        // The page knows the achievement as "deed"; the account gets it under the configured id,
        // 2.
        Assert.Equal(new Dictionary<string, float> { ["2"] = 100 }, account.Achievements);
        desk.Paper.Press("Set 0");
        // Zero takes the entry away instead of storing a 0.
        Assert.Empty(account.Achievements);

        desk.Paper.Press("Set 100");
        desk.Paper.Press("Reset all");
        desk.Paper.Press("Confirm");
        Assert.Empty(account.Achievements);

        var service = Core.GetService<IGameServicesService>()!;
        account.Fellows = [new Fellow("Plum", "", new Dictionary<string, int> { ["3"] = 12 })];
        service.ReportScore(4, "hens");
        service.ReportScore(90, "cats");
        // Of the two entries for "hens" the score goes to id 3, not to 0. "cats" isn't configured,
        // so its score is dropped.
        Assert.Equal(new Dictionary<string, int> { ["3"] = 4 }, account.Scores);
        desk.Paper.Press("Rankings");
        desk.Paper.Press("Open hens");
        desk.Game.RunFor(1);
        // The only fellow has 12 points against the player's 4, which makes the player second.
        Assert.Contains("World rank: 2", desk.Paper.Read());

        desk.Paper.Press("Request server access");
        desk.Game.RunFor(1);
        Assert.Contains(desk.Paper.Read(), static line => line.Contains("has given a code"));
        account.SignOut();
        // No frames run while Result is read, so without an account the task must already be done,
        // with an empty code.
        Assert.Equal("", service.RequestServerSideAccessAsync(forceRefresh: false).Result);
    }

    [Fact]
    public void TestersAskTheServerOfPromotedGames()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        Handset.Current.AdDisplay.Creatives = ["goose"];
        desk.Open("Cross-Promotion");
        foreach (
            var (question, answer) in new[] { ("whitelist", "Whitelist: games.goose"), ("signature", "games.goose") }
        )
        {
            desk.Paper.Press($"Ask for {question}");
            // The answer comes after some frames, so each question is settled before the next one
            // is asked.
            desk.Game.Await(() => Has(answer));
        }

        bool Has(string text) =>
            desk
                .Paper.Read()
                .Any(line => line.Contains(text) && (line.Contains("Whitelist") || line.Contains("Signed")));
    }

    [Fact]
    public void EachKindOfReportHasItsLogOfWhatWasToldBeforeAndWhileItIsOpen()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        desk.Open("Business Logic");
        desk.Paper.Press("Track Ad Impression");
        desk.Overlay.Hide();
        desk.Overlay.Show();
        // The impression was tracked while this log was still shut, and the overlay has been
        // closed since. The entry must be there all the same.
        desk.Paper.Press(Title("Ad Impression"));
        Assert.Contains(desk.Paper.Read(), static line => line.EndsWith("mmp: TesterGUI of TesterGUI for 0.1 USD"));
        desk.Paper.Press(Title("Ad Impression"));

        desk.Paper.Press(Title("Basic Analytics"));
        for (var i = 0; i < 21; i++)
            desk.Paper.Press("Track Dummy Ad Fail");

        var shown = desk.Paper.Read();
        // Of 21 reports the latest 20 are shown, and a note tells of the rest.
        Assert.Equal(20, shown.Count(static line => line.EndsWith("firebase: ad_fail dummy_ad - dummy_placement")));
        Assert.Contains(shown, static line => line.EndsWith("earlier entries removed)"));

        // The text after the kind can change with each report, so the heading is read anew at
        // every call.
        string Title(string kind) => desk.Paper.Read().Single(line => line[2..].StartsWith(kind))[2..];
    }

    [Fact]
    public void SecretsOfTheRemoteValuesAreNotShown()
    {
        using var desk = Desk.OfWholeSdk(Configuration, """{ "debug_password": "Knock", "price": "12" }""");
        desk.Open("Firebase Remote Config");
        desk.Paper.Press("Remote Values (2)");

        var shown = desk.Paper.Read();

        Assert.Contains("debug_password", shown);
        // The configuration has an override of 3 for "price", but while it is only available the
        // remote 12 stays in force.
        Assert.Contains("12 [Override Available]", shown);
        // The name of the password may be shown, its value nowhere on the paper.
        Assert.DoesNotContain(shown, static line => line.Contains("Knock", StringComparison.Ordinal));
    }

    [Fact]
    public void ComponentsAreShownAsTheirOwnPagesWantItOrByWhatContentCanSet()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var eye = desk.Game.Add(new Camera { Fov = 30 });
        eye.GameObject.Name = "Eye";

        desk.Open("Inspector");
        OpenComponents();
        // Turnable has no page of its own, so this inspector only says so, while Camera and
        // Transform have fields that can be set.
        Assert.Contains("[Turnable] Component foldout not declared", desk.Paper.Read());
        desk.Paper.Press("[Camera]");
        desk.Paper.Set("Fov", 75f);
        desk.Paper.Press("[Transform]");
        desk.Paper.Set("Pos Y", 1.5f);
        Assert.Equal((75, new Vector3(0, 1.5f, 0)), (eye.Fov, eye.Transform.LocalPosition));
        // Both inspectors use the same headings, so the first is shut before the second is opened.
        desk.Paper.Press("Inspector");

        desk.Open("Basic Inspector");
        OpenComponents();
        desk.Paper.Press("[Turnable]");
        desk.Paper.Press("Reset()");
        // Reset comes from the base class Gauge, so inherited methods have to be offered too. The
        // value starts at 3, hence 5 proves the call.
        Assert.Equal(5, eye.GameObject.Need<Turnable>().Value);

        void OpenComponents()
        {
            // The helper runs once for each inspector. A second Turnable would make the count in
            // the heading below 4 instead of 3.
            if (eye.Get<Turnable>() is null)
                eye.GameObject.Add(new Turnable());
            desk.Paper.Press("(first)");
            desk.Paper.Press("Eye");
            desk.Paper.Press("[Components (3)]");
        }
    }

    [Fact]
    public void WhatAComponentOffersCanBeTurned()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        desk.Open("Custom Params");
        Assert.DoesNotContain(
            desk.Paper.Read(),
            static line => line.EndsWith("Custom Params", StringComparison.Ordinal)
        );
        var turnable = desk.Game.Add(new Turnable());

        // Turnable came into the scene after the page was opened; showing the overlay again lets
        // the page take it up.
        desk.Overlay.Hide();
        desk.Overlay.Show();
        desk.Paper.Set($"[{turnable.Name}] Speed", 12f);

        // The range of Turnable ends at 10, so 12 is cut to that.
        Assert.Equal(10, turnable.Value);
    }

    [Fact]
    public void TheOverlayStepsAsideForWhatThePhoneShows()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var display = Handset.Current.AdDisplay;
        display.Creatives = ["hat"];
        display.Opened += static _ => { };
        desk.Overlay.Show();

        var showing = display.Show(new AdPage([new AdPage.Place("hat")]), AdFormat.Interstitial)!;
        // While the ad is up the overlay draws nothing and gives the keys back to the game. Both
        // return when the ad closes, without another Show.
        Assert.Empty(desk.Paper.Read());
        Assert.Same(InputState.Current, Overlays.Current.ShareKeys());
        desk.Game.RunFor(60);
        showing.Close();

        Assert.NotEmpty(desk.Paper.Read());
        Assert.Same(Overlays.Current.Input, Overlays.Current.ShareKeys());
    }

    [Fact]
    public void ASinglePlaceCanBeTriedBeforeTheGameHasShownAnything()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        var phone = Handset.Current;
        phone.AdDisplay.Creatives = ["hat"];
        // With a chance of 1, loading can't fail by luck.
        phone.Mediation.Settings = new AdSettings { FillChance = 1 };
        desk.Open("LevelPlay Debug");
        desk.Paper.Press("Banners");
        desk.Paper.Press("LoadAll");
        // Loading takes time, so the game runs before Show is pressed.
        desk.Game.RunFor(3);

        desk.Paper.Press("Show");
        desk.Game.RunFor(1);

        Assert.Equal("hat", phone.AdDisplay.Banner);
        Assert.Empty(desk.Game.TakeErrors());
    }

    [Fact]
    public void ANetworksInspectorTriesItsPlacesOverTheOverlay()
    {
        // There is only one place, so that there is one button of each kind.
        using var desk = Desk.OfWholeSdk(
            Configuration
                .Replace("film-1, film-2", "film", StringComparison.Ordinal)
                .Replace("strip", "", StringComparison.Ordinal)
        );
        var display = Handset.Current.AdDisplay;
        display.Creatives = ["hat"];
        display.Opened += static _ => { };
        Handset.Current.Mediation.Settings = new AdSettings { FillChance = 1 };
        desk.Open("LevelPlay");
        desk.Paper.Press("Test Suite");
        // The suite lies over the overlay, so the overlay's own button can't be read until it is
        // shut.
        Assert.DoesNotContain("[Test Suite]", desk.Paper.Read());

        desk.Paper.Press("Load");
        desk.Game.RunFor(3);
        Assert.Contains(desk.Paper.Read(), static line => line.StartsWith("hat for $", StringComparison.Ordinal));
        desk.Paper.Press("Show");
        desk.Game.RunFor(1);
        Assert.Equal(["hat"], display.Showing!.Creatives);
        // The ad lies over the suite in turn and needs the pointer, so neither suite nor overlay
        // may hold it.
        Assert.Same(InputState.Current, Overlays.Current.SharePointer());
        desk.Game.RunFor(60);
        display.Showing!.Close();
        // The key goes straight to the overlays' input, which hears again once the ad is closed.
        // It shuts only the suite and leaves the page below.
        Overlays.Current.Input.Press(Key.Escape);
        desk.Game.Step();

        var shown = desk.Paper.Read();
        Assert.Contains("[Test Suite]", shown);
        Assert.DoesNotContain("[Load]", shown);
    }

    [Fact]
    public void AButtonInASceneOpensTheOverlayAndGoesWhereThereIsNone()
    {
        using (var game = new TestGame())
        {
            var idle = game.Add(new GameObject("Idle") { new Button(), new OpenTesterGUIButton() });
            game.Step();
            // No tester service runs in this game, so the button has nothing to open and switches
            // its object off. That game ends before the desk starts its own.
            Assert.False(idle.Active);
        }
        using var desk = new Desk();

        var button = desk.Game.Add(new GameObject("Open") { new Button(), new OpenTesterGUIButton() });
        desk.Game.Step();
        button.Need<Button>().Clicked.Raise();

        Assert.True(desk.Overlay.IsVisible);
    }

    [Fact]
    public void FramesAreMeasuredWhileTheGraphShowsThemAndTheGameKeepsItsInput()
    {
        using var desk = Desk.OfWholeSdk(Configuration);
        desk.Open("FPS Counter");
        desk.Paper.Press("Show Fps Counter");
        desk.Overlay.Hide();
        // One long frame of 0.1 seconds gives 100 ms, or 10 FPS, as the low. An ordinary frame of
        // a sixtieth of a second is 16.7 ms, shown as 17.
        desk.Game.Step(.1f);

        var shown = desk.Paper.Read();

        Assert.Contains("Low: 100ms/10 FPS High: 17ms/60 FPS", shown);
        // The counter stays on the screen after Hide, but unlike the open overlay it must not take
        // the keys.
        Assert.Same(InputState.Current, Overlays.Current.ShareKeys());
    }

    /// <summary>
    /// Headings that speak of a crash or of quitting are passed over, so that the walk through the
    /// pages leaves them unpressed.
    /// </summary>
    private static bool IsShut(string line) =>
        line.StartsWith("> ", StringComparison.Ordinal)
        && !line.Contains("Crash", StringComparison.Ordinal)
        && !line.Contains("Quit", StringComparison.Ordinal);
}

/// <summary>
/// Serves both the page of custom parameters, through its name and range, and the inspectors,
/// through the members that it inherits from Gauge.
/// </summary>
public sealed class Turnable : Gauge, ICustomParameter
{
    public string ParameterName => "Speed";

    public Vector2 Range => new(0, 10);
}

/// <summary>
/// Holds the value and the method apart from Turnable, so that the tests also cover inherited
/// members.
/// </summary>
public abstract class Gauge : Component
{
    [Runtime]
    public float Value { get; set; } = 3;

    /// <summary>
    /// Sets a value other than the initial 3, so that a press can be told from no press.
    /// </summary>
    public void Reset() => Value = 5;
}
