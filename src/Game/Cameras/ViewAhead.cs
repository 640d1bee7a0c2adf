namespace Torvik.Cameras;

/// <summary>A part of the ground from which one sees further ahead, as before doors with names over them.</summary>
public sealed class ViewAhead : Component
{
    private static readonly PerGame<List<ViewAhead>> All = new(static () => []);

    /// <summary>Along x and z, about the object.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>How far the middle of the picture lies from the player, in world units.</summary>
    public required Vector3 Way { get; init; }

    /// <summary>The way that counts at a place; none on most ground.</summary>
    public static Vector3 At(Vector3 place)
    {
        foreach (var area in All.Value)
        {
            var from = Vector3.Abs(place - area.Transform.Position);
            if (from.X <= area.Size.X / 2 && from.Z <= area.Size.Y / 2)
                return area.Way;
        }

        return default;
    }

    protected override void OnEnable() => All.Value.Add(this);

    protected override void OnDisable() => All.Value.Remove(this);
}
