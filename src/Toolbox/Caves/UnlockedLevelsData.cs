namespace Torvik.Caves;

/// <summary>The levels of each mountain that are open. A new record knows the first mountain, and none of its levels.</summary>
public sealed class UnlockedLevelsData
{
    public List<UnlockedMountain> UnlockedMountainsAndLevels { get; init; } = [new(0, [])];

    public sealed record UnlockedMountain(int MountainId, List<int> Levels);
}
