using Device;
using Orlith.TesterGUI;

namespace Orlith.CrossPromo;

/// <summary>
/// A store that has the studio's games. A player who has got this game there is sent there for the others, too.
/// </summary>
/// <param name="Id">The server's name for the store.</param>
/// <param name="Find">Finds where a click leads in this store; null if the game isn't sold there.</param>
/// <param name="Page">
/// The address of a game's page, up to its package name; empty where the server has to name the page.
/// </param>
internal sealed record TargetStore(string Id, Func<QueueAnswer.Targets, QueueAnswer.Target?> Find, string Page = "")
{
    private static readonly TargetStore Google = new(
        "android",
        static all => all.GooglePlay,
        "https://play.google.com/store/apps/details?id="
    );
    private static readonly TargetStore Apple = new("ios", static all => all.AppStore);
    private static readonly TargetStore Amazon = new(
        "amazon",
        static all => all.AmazonStore,
        "https://www.amazon.com/gp/mas/dl/android?p="
    );
    private static readonly TargetStore Samsung = new("samsung", static all => all.SamsungStore);

    public static IReadOnlyList<TargetStore> All { get; } = [Google, Apple, Amazon, Samsung];

    /// <summary>The store that testers pretend to have; empty for the store of this machine.</summary>
    public static PrefsParam<string> Emulated => new("CrossPromo_emulatedStore", "");

    public static TargetStore Current =>
        All.FirstOrDefault(static store => store.Id == Emulated.Value)
        ?? Handset.Current.Store.Brand switch
        {
            StoreBrand.Apple => Apple,
            StoreBrand.Amazon => Amazon,
            StoreBrand.Samsung => Samsung,
            _ => Google,
        };

    /// <summary>
    /// The way to a game: in the store that this game comes from, or else in the usual one or on the web.
    /// </summary>
    /// <returns>Null if there is no way to the game.</returns>
    public static (QueueAnswer.Target Target, string Page)? WayTo(QueueAnswer.Targets all)
    {
        foreach (
            var (store, target) in new[]
            {
                (Current.Page, Current.Find(all)),
                (Google.Page, Google.Find(all)),
                ("", all.Web),
            }
        )
            if (target != null && PageOf(target, store) is var page && Links.TryParse(page, out _))
                return (target, page);
        return null;
    }

    /// <summary>
    /// The places to which clicks can lead: the machine's kind, the store if it is another than usual there, and the
    /// web.
    /// </summary>
    public IEnumerable<string> ClickTargets => new[] { this == Apple ? Apple.Id : Google.Id, Id, "web" }.Distinct();

    private static string PageOf(QueueAnswer.Target target, string store) =>
        target.Url.Length == 0 && store.Length > 0 && target.BundleId.Length > 0
            ? $"{store}{Uri.EscapeDataString(target.BundleId)}&utm_source={Uri.EscapeDataString(target.UtmSource)}"
            : target.Url;
}
