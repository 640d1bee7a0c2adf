/*
 * Tests what the partner services report, by reading the lines that the simulated partners write
 * to a shared log. Start collects these lines, places the remote values on disk, grants all
 * consent and runs the game long enough for the services to come up. The tests then cause a
 * purchase, an invite or an event and look for lines by their prefix: "attribution", "films" or
 * "social".
 */
using Device;
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.Partners;

namespace Orlith.Tests;

public sealed class PartnerTests
{
    private static List<string> Start(TestGame game, string settings, string remoteValues = "{}")
    {
        var lines = new List<string>();
        // Subscribed before the core starts, or the "start" lines that some tests look for would
        // be missed.
        Device.Partners.Log.Written += lines.Add;
        // The file has to be there before the remote config service starts, since the tests expect
        // its values to be in force during start-up.
        File.WriteAllText(Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName), remoteValues);
        Handset.Current.Privacy.AllowAll();
        // Cuts the closing brace off the consent settings, appends the extra ones and closes the
        // object again. The settings must therefore begin with a comma: {"a":1} and , "b":2 become
        // {"a":1, "b":2}.
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All.TrimEnd()[..^1] + settings + "}")));
        Core.UseServices(
            typeof(Privacy.ConsentService),
            typeof(AdvertisingId.AdvertisingIdService),
            typeof(FirebaseRemoteConfigService),
            typeof(TikTokAppEventsService),
            typeof(FacebookService),
            typeof(AppsFlyerService)
        );
        Core.Initialize();
        game.RunFor(30);
        return lines;
    }

    [Theory]
    [InlineData(StoreBrand.Google, "true", "purchase seen in the store")]
    [InlineData(StoreBrand.Google, "false", "af_purchase")]
    [InlineData(StoreBrand.Amazon, "true", "af_purchase")]
    public void APurchaseIsReportedOnceEitherByTheStoreOrByTheGame(StoreBrand brand, string connector, string expected)
    {
        using var game = new TestGame();
        var store = Handset.Current.Store;
        store.Settings = new StoreSettings { Brand = brand };
        store.Shelf = [new StoreWare("hat", 3, StoreWareKind.Lasting)];
        // Pays as soon as the checkout opens, so a purchase completes without a player.
        store.Opened += static checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };
        var lines = Start(game, $$""", "appsFlyer": { "usePurchaseConnector": {{connector}} }""");

        // The same purchase is announced twice, by the store and by the game. With the connector
        // on and the Google brand the store's report counts, otherwise the game's.
        store.Purchase(new StoreOrder("hat"));
        game.RunFor(1);
        Core.GetService<IAttributionService>()!.TrackPurchase(3, "USD", "hat");

        // Single fails on two reports as well as on none. The prefix is cut off and only as many
        // letters as expected are compared, so details behind them don't matter.
        Assert.Equal(
            expected,
            Assert.Single(lines, static line => line.Contains("purchase"))["attribution: ".Length..][..expected.Length]
        );
        Assert.Contains(lines, line => line.StartsWith("attribution: start") && line.Contains($"store=\"{brand}\""));
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("tea", null)]
    [InlineData("cake", "://invite?template=cake")]
    public void InvitesNeedATemplate(string template, string? end)
    {
        using var game = new TestGame();
        Start(game, $$""", "appsFlyer": { "userInviteAttribution": true, "oneLinkId": "{{template}}" }""");
        var link = Core.GetService<IAttributionService>()!.InviteLink;
        // Cuts off the scheme, which leaves "://invite?template=cake". Without a link the whole
        // expression is null, as expected for the empty template and "tea".
        Assert.Equal(end, link?[link.IndexOf(':')..]);
    }

    /// <summary>
    /// Without a token the network isn't started at all. With one, the app id from the settings is
    /// used unless a remote one replaces it.
    /// </summary>
    [Theory]
    [InlineData("{}", false, "")]
    [InlineData("""{ "tiktok_access_token_android": "hush" }""", true, "app=\"packed\"")]
    [InlineData("""{ "tiktok_access_token_android": "hush", "tiktok_app_id_android": "sent" }""", true, "app=\"sent\"")]
    public void RemoteValuesReplaceTheCredentialsOfTheFilmNetwork(string remote, bool isAccepted, string told)
    {
        using var game = new TestGame();
        Handset.Current.Store.Settings = new StoreSettings { Brand = StoreBrand.Google };
        var lines = Start(
            game,
            """, "TikTokAppEventsConfigNode": { "androidAppId": "game", "androidTiktokAppId": "packed" }""",
            remote
        );
        Assert.Equal(isAccepted, Core.GetService<ITikTokAppEventsService>()!.SdkInitialized);
        Assert.Equal(isAccepted, lines.Exists(line => line.StartsWith("films: start") && line.Contains(told)));
        Assert.Equal(isAccepted, lines.Exists(static line => line.StartsWith("films: identify")));
        // The access token must not appear in the log, whether or not it was accepted.
        Assert.DoesNotContain(lines, static line => line.Contains("hush"));
        Core.Deinitialize();
        game.RunFor(1);
        // A logout is due only where a start came before it.
        Assert.Equal(isAccepted, lines.Contains("films: logout"));
    }

    [Fact]
    public void WhatHappensBeforeTheGameStartsTheSocialNetworkIsToldAfterwards()
    {
        using var game = new TestGame();
        var lines = Start(game, """, "facebook": { "initializeAutomatically": false }""");
        var service = Core.GetService<IFacebookService>()!;

        // Automatic start is off, so the event has to be kept. No step of the game lies between
        // InitializeSdk and the last check, so the kept event must be passed on within that call.
        service.LogEvent("tea");
        game.RunFor(1);
        Assert.DoesNotContain(lines, static line => line.StartsWith("social"));
        service.InitializeSdk();

        Assert.Contains("social: tea", lines);
    }
}
