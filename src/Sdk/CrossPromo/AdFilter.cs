using Device;

namespace Orlith.CrossPromo;

/// <summary>The game that is advertised.</summary>
/// <param name="BundleId">Its package name.</param>
/// <param name="NumericId">Its number in the store.</param>
public readonly record struct AdFilterArgs(string BundleId, string NumericId);

/// <summary>Keeps the studio from advertising a game that the player already has.</summary>
public interface IAdFilter
{
    bool IsTargetAppNotInstalled(AdFilterArgs args);

    /// <summary>From now on the game counts as installed.</summary>
    void AddToFilter(AdFilterArgs args);
}

/// <summary>Asks the phone for the games on it.</summary>
public sealed class AdFilterAndroid : IAdFilter
{
    private readonly HashSet<AdFilterArgs> _additional = [];

    public bool IsTargetAppNotInstalled(AdFilterArgs args) =>
        !Handset.Current.Apps.Contains(args.BundleId) && !_additional.Contains(args);

    public void AddToFilter(AdFilterArgs args) => _additional.Add(args);
}
