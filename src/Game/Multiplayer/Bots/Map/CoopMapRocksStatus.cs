/*
 * Keeps three lists of rocks by size that shrink as rocks break, so an empty list means that this
 * size is dug up. FindRock falls back on them when a bot can choose none of the rocks that it
 * sees.
 */
using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>The rocks that are left to dig on the map.</summary>
public sealed class CoopMapRocksStatus : MapHelper<CoopMapRocksStatus>
{
    public List<IDestructableMineable> SmallRocks { get; init; } = [];
    public List<IDestructableMineable> MediumRocks { get; init; } = [];
    public List<IDestructableMineable> LargeRocks { get; init; } = [];

    public bool IsSmallRocksDestroyed => SmallRocks.Count == 0;
    public bool IsMediumRocksDestroyed => MediumRocks.Count == 0;
    public bool IsLargeRocksDestroyed => LargeRocks.Count == 0;
    public bool IsAllRocksDestroyed => IsSmallRocksDestroyed && IsMediumRocksDestroyed && IsLargeRocksDestroyed;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Each handler captures the list of its own pass, so a broken rock leaves just the group
        // that it was found in.
        foreach (var group in (ReadOnlySpan<List<IDestructableMineable>>)[SmallRocks, MediumRocks, LargeRocks])
        foreach (var rock in group)
            rock.OnDestroyed += broken => group.Remove(broken);
    }
}
