using Torvik.Places;

namespace Torvik.Hero.Presence;

/// <summary>Remembers the last walkable ground on which the player has stood, however he got off it.</summary>
public sealed class PositionOnNavMesh : Component
{
    private const float KneeHeight = 1;
    private const float Depth = 100;

    /// <summary>World units. A player close to a wall still stands on the ground in front of it.</summary>
    private const float Beside = .8f;

    private static readonly uint Ground = Layers.Mask(WorldLayers.Ground);

    [Runtime]
    public Vector3 Position { get; private set; }

    /// <summary>True if the player stands on walkable ground at the moment.</summary>
    [Runtime]
    public bool IsNavMeshUnder { get; private set; }

    /// <returns>Whether that ground still exists: its place may have been unloaded.</returns>
    public bool TryFind(out Vector3 ground) => Game.Current.Navigation.Sample(Position, Beside, out ground);

    protected override void OnFrame()
    {
        var knee = Transform.Position + new Vector3(0, KneeHeight, 0);
        IsNavMeshUnder =
            Game.Current.Physics.Ray(knee, -Vector3.UnitY, Depth, Ground) is { } floor
            && Game.Current.Navigation.Sample(floor.Point, Beside, out _);
        if (IsNavMeshUnder)
            Position = Transform.Position;
    }
}
