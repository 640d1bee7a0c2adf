using Torvik.Places;

namespace Torvik.Enemies.Targets;

/// <summary>Says what kind of target this is. Enemies treat every target without this component as a player.</summary>
public sealed class AggroAggressor : Component
{
    public required AggressorType Type { get; init; }

    /// <summary>
    /// The girth of a building, from its middle to its walls: no enemy's arms reach farther than that.
    /// </summary>
    public float Girth { get; init; }

    /// <summary>The point at which an enemy that comes from a place meets the target.</summary>
    public static Vector3 PlaceOf(Transform target, Vector3 from)
    {
        if (target.GameObject.Get<AggroAggressor>() is not { Girth: > 0 and var girth })
            return target.Position;

        var way = (from - target.Position).Flat();
        return way == default ? target.Position : target.Position + Vector3.Normalize(way) * girth;
    }

    public static AggressorType Of(GameObject? target) =>
        target?.Get<AggroAggressor>()?.Type
        ?? (target?.Layer == WorldLayers.Enemies ? AggressorType.Staff : AggressorType.Player);

    protected override void OnEnable() => Aggrogator.Register(this);

    protected override void OnDisable() => Aggrogator.Unregister(this);
}
