/*
 * Tests how the attribution service learns where a player came from, through links that open the
 * game and through conversion data from the provider. Links enter through the simulated Handset or
 * through DeepLinks.HandOver, which passes them to a program that is already running. They come
 * out as DeepLinkData, a status and an event, while the conversion data depends on how the
 * simulated provider is set to behave.
 */
using Device;
using Orlith.Attribution;

namespace Orlith.Tests;

public sealed class DeepLinkTests
{
    /// <summary>
    /// Links count as the game's own when their scheme is the product name in lower case.
    /// </summary>
    private static string Scheme => Application.Product.ToLowerInvariant();

    [Fact]
    public void ALinkTellsWhereToGoWhateverElseItSaysAndWhereverItComesFrom()
    {
        using var game = new TestGame();
        var links = Handset.Current.Links;
        // Opened before the core exists, so the service has to pick it up when it starts. "shop"
        // becomes deep_link_value, the first of the two sections wins, and "odd" without a value
        // does no harm.
        links.Open($"{Scheme}://shop?section=coins&section=gems&odd");
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson("{}")));
        Core.UseServices(typeof(AppsFlyerService));
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        var service = Core.GetService<IAttributionService>()!;
        Assert.Equal(("shop", "coins"), (service.DeepLinkData!["deep_link_value"], service.DeepLinkData["section"]));
        Assert.Equal(DeepLinkStatus.Found, service.DeepLinkDataStatus);

        var arrived = new List<string>();
        service.DeepLinkDataReceived += data => arrived.Add(data["deep_link_value"]);
        // In turn: nothing, no scheme, two foreign schemes, and the right scheme with 3000 letters
        // behind it. None may raise the event, and the status becomes Error.
        foreach (
            var odd in (string[])
                ["", "shop", "https://example.org/shop", "file:///etc/passwd", $"{Scheme}://{new string('a', 3000)}"]
        )
            links.Open(odd);
        Assert.Empty(arrived);
        Assert.Equal(DeepLinkStatus.Error, service.DeepLinkDataStatus);

        // When a player starts the program again with a link, the link is meant for the one that is running.
        var pass = $"{Scheme}://pass";
        // No one holds the "in-use" file yet, so there is no running game to take the link and
        // HandOver returns false.
        Assert.False(DeepLinks.HandOver(pass, Application.Folders));
        var mark = Path.Combine(Application.Folders.Persistent, "in-use");
        // An exclusive lock on the file plays the running game. HandOver now returns true, and the
        // link arrives once the game has run on. The refused one doesn't turn up, so "pass" is
        // there once.
        using (File.Open(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
            Assert.True(DeepLinks.HandOver(pass, Application.Folders));
        game.RunFor(2);
        Assert.Equal(["pass"], arrived);
    }

    /// <summary>
    /// A silent provider is no failure: after the wait the status is still Unspecified and there is
    /// no data.
    /// </summary>
    [Theory]
    [InlineData(RemoteServiceTrouble.None, ConversionStatus.Received)]
    [InlineData(RemoteServiceTrouble.Fails, ConversionStatus.Failed)]
    [InlineData(RemoteServiceTrouble.Silent, ConversionStatus.Unspecified)]
    public void ThePlayersOriginIsKnownOrNot(RemoteServiceTrouble trouble, ConversionStatus status)
    {
        using var game = new TestGame();
        Handset.Current.Privacy.AllowAll();
        Handset.Current.Attribution.Settings = new AttributionSettings
        {
            Origin = new() { ["af_status"] = "Non-organic", ["media_source"] = "a goose" },
            Trouble = trouble,
        };
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All)));
        Core.UseServices(
            typeof(Privacy.ConsentService),
            typeof(AdvertisingId.AdvertisingIdService),
            typeof(AppsFlyerService)
        );
        Core.Initialize();
        game.RunFor(30);

        var service = Core.GetService<IAttributionService>()!;
        Assert.True(service.IsAttributionProviderStarted);
        Assert.Equal(status, service.ConversionDataStatus);
        Assert.Equal(status == ConversionStatus.Received ? "a goose" : null, service.ConversionData?["media_source"]);
    }
}
