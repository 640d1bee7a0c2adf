using Device;
using Orlith.TesterGUI;

namespace Orlith.CrossPromo;

/// <summary>A store that has the studio's games. Whoever has got this one there gets the others there too.</summary>
/// <param name="Id">As the server calls it.</param>
/// <param name="Find">Where a click leads there; null if the game isn't sold there.</param>
internal sealed record TargetStore(string Id, Func<QueueAnswer.Targets, QueueAnswer.Target?> Find)
{
    private static readonly TargetStore Google = new("android", static all => all.GooglePlay);
    private static readonly TargetStore Apple = new("ios", static all => all.AppStore);
    private static readonly TargetStore Amazon = new("amazon", static all => all.AmazonStore);
    private static readonly TargetStore Samsung = new("samsung", static all => all.SamsungStore);

    public static IReadOnlyList<TargetStore> All { get; } = [Google, Apple, Amazon, Samsung];

    /// <summary>What testers pretend; empty for the store of this machine.</summary>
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

    /// <summary>Where clicks can lead: the machine's kind, the store if it is another than usual there, and the web.</summary>
    public IEnumerable<string> ClickTargets => new[] { this == Apple ? Apple.Id : Google.Id, Id, "web" }.Distinct();
}
