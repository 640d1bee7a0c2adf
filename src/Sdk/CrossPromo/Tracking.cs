using Orlith.Metadata;

namespace Orlith.CrossPromo;

/// <summary>
/// Tells the server that an advertisement was seen or clicked, if the player allows it. The server's addresses contain
/// the names of the data that it wants, such as "{CREATIVE_ID}".
/// </summary>
/// <param name="asset">What the player sees of the creative.</param>
internal sealed class Tracking(Creative creative, QueueAnswer.Asset? asset = null)
{
    private const int MostRedirects = 10;

    /// <summary>
    /// Seconds to wait for a server. If it is given up too soon, the event counts twice, because it is sent again.
    /// </summary>
    private const float Patience = 10;

    private static readonly TimeSpan PatienceOfPlayer = TimeSpan.FromSeconds(3);

    private readonly OrderedDictionary<string, string> _parameters =
        asset == null ? [] : new() { ["af_ad_id"] = asset.AssetId, ["af_ad"] = asset.OriginalName };

    public void Add(string key, string value) => _parameters[key] = value;

    public Task SeenAsync() => SeenAsync(creative.Impressions);

    /// <param name="links">The addresses that are told that one of several games was seen.</param>
    public async Task SeenAsync(IReadOnlyList<string> links)
    {
        foreach (var address in await AddressesAsync(links))
        {
            if (MissedCalls.IsMissed(await Web.Get(address, Patience)))
                MissedCalls.Current.Add(address);
        }
    }

    /// <summary>Reports a click. A slow server delays the player by a few seconds at most.</summary>
    /// <returns>The store's page that the server led to; null if it led to none.</returns>
    public Task<string?> ClickedAsync() => ClickedAsync(creative.Clicks);

    /// <param name="links">The addresses that are told of a click on one of several games.</param>
    /// <inheritdoc cref="ClickedAsync()"/>
    public async Task<string?> ClickedAsync(IReadOnlyList<string> links)
    {
        string? store = null;
        var telling = TellAsync();
        telling.Forget();
        await Task.WhenAny(telling, Task.Delay(PatienceOfPlayer));
        return store;

        async Task TellAsync()
        {
            foreach (var address in await AddressesAsync(links))
            {
                var page = await FollowAsync(address);
                store ??= page;
            }
        }
    }

    private async Task<IEnumerable<string>> AddressesAsync(IReadOnlyList<string> raw)
    {
        if (!Core.GetService<IConsentService>().AllowsAdvertisers())
            return [];
        var player = await KnownPlayer.FindAsync();
        return raw.Where(static address => address.Length > 0).Select(address => Complete(address, player));
    }

    private string Complete(string address, string player)
    {
        var region = Machine.Locale.Region;
        (string Macro, string? Value)[] macros =
        [
            ("{SOURCE_APP_ID}", Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier),
            ("{CAMPAIGN_ID}", creative.Campaign),
            ("{CREATIVE_ID}", creative.Id),
            ("{CREATIVE_NAME}", creative.Name),
            ("{DEVICE_MODEL}", Machine.Model),
            ("{OS_VERSION}", Machine.OperatingSystemName),
            ("{REGION}", region),
            ("{GAID}", player),
        ];
        foreach (var (macro, value) in macros)
            address = address.Replace(macro, Uri.EscapeDataString(value ?? ""), StringComparison.Ordinal);
        return Links.AddParameters(address, _parameters);
    }

    private static async Task<string?> FollowAsync(string address)
    {
        var end = Time.RealNow + Patience;
        for (var step = 0; step < MostRedirects && Time.RealNow < end; step++)
        {
            var call = new WebCall(address)
            {
                FollowsRedirects = false,
                PatienceSeconds = (float)Math.Max(0.1, end - Time.RealNow),
            };
            var answer = await Web.Send(call);
            if (MissedCalls.IsMissed(answer))
                MissedCalls.Current.Add(address);
            var isRedirect = answer.Status is 301 or 302 or 303 or 307 or 308;
            if (
                !isRedirect
                || !Uri.TryCreate(new Uri(address), answer.Headers.GetValueOrDefault("Location"), out var next)
            )
                return null;
            if (next.AbsolutePath.StartsWith("/store/", StringComparison.Ordinal))
                return next.AbsoluteUri;
            address = next.AbsoluteUri;
        }
        return null;
    }
}
