using Torvik.Hero;

namespace Torvik.DevTools.Testing;

/// <summary>Shows one of several maps, and puts the player at its start.</summary>
public sealed class SwitchMaps : Component
{
    /// <summary>The maps. At first only the first of them is active.</summary>
    public required IReadOnlyList<GameObject> List { get; init; }

    public required Transform SpawnPosition { get; init; }

    [Runtime]
    public int Index { get; private set; }

    /// <summary>Shows another map; after the last one comes the first.</summary>
    public void ChangeIndex(int step)
    {
        List[Index].Active = false;
        Index = Numbers.IndexInBounds(Index + step, List.Count);
        List[Index].Active = true;
        PlayerFacade.Instance?.Warp(SpawnPosition.Position);
    }
}
