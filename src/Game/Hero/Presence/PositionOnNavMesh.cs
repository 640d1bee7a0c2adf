using Torvik.Places;

namespace Torvik.Hero.Presence;

/// <summary>Remembers where the player has stood last on ground that he can walk on, however he got off it.</summary>
public sealed class PositionOnNavMesh : Component
{
    private const float KneeHeight = 1;
    private const float Depth = 100;

    /// <summary>A player close to a wall still stands on the ground in front of it.</summary>
    private const float Beside = .8f;

    private static readonly uint Ground = Layers.Mask(WorldLayers.Ground);

    [Runtime]
    public Vector3 Position { get; private set; }

    /// <summary>The player stands there at the moment.</summary>
    [Runtime]
    public bool IsNavMeshUnder { get; private set; }

    /// <returns>Whether that ground still exists: the place may have gone.</returns>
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
