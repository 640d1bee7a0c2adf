namespace Torvik.Caves;

/// <summary>The open levels of each mountain. A new record has the first mountain, but none of its levels.</summary>
public sealed class UnlockedLevelsData
{
    public List<UnlockedMountain> UnlockedMountainsAndLevels { get; init; } = [new(0, [])];

    public sealed record UnlockedMountain(int MountainId, List<int> Levels);
}
