namespace Torvik.Hero.Presence;

/// <summary>
/// Lies on the ground and counts as the ground under feet instead: a carpet, or the planks of a bridge.
/// </summary>
public sealed class FootingPatch : Component
{
    private static readonly PerGame<List<FootingPatch>> All = new(static () => []);

    public required Footing Footing { get; init; }

    /// <summary>The size along x and z of the object, about its middle.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The kind of ground at a place; null where no such patch lies.</summary>
    public static Footing? At(Vector3 place)
    {
        foreach (var patch in All.Value)
            if (patch.Covers(place))
                return patch.Footing;
        return null;
    }

    protected override void OnEnable() => All.Value.Add(this);

    protected override void OnDisable() => All.Value.Remove(this);

    private bool Covers(Vector3 place)
    {
        var from = Vector3.Abs(Transform.ToLocalPoint(place));
        return from.X <= Size.X / 2 && from.Z <= Size.Y / 2;
    }
}
