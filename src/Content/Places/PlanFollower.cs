namespace Torvik.Content.Places;

/// <summary>Tells light and navigation beside it where the plan's walls are, wherever the place was put.</summary>
[Order(-100)]
public sealed class PlanFollower : Component
{
    public required FloorPlan Plan { get; init; }

    /// <summary>Whether the edge of the plan is rock, which lamps don't shine through.</summary>
    public required bool IsCave { get; init; }

    protected override void OnCreate()
    {
        var origin = GameObject.Parent!.Transform.Position;
        var middle = new Vector2(origin.X, origin.Z);
        if (IsCave && Get<LightGrid>() is { } light)
            light.Wall = place => -MathF.Max(Plan.RoomAt(place - middle), Plan.PitAt(place - middle));
        if (Get<NavSurface>() is { } surface)
            surface.Floor = (x, z) => FloorAt(new Vector2(x, z) - middle) + origin.Y;
    }

    float FloorAt(Vector2 place) => Plan.RoomAt(place) < 0 ? float.NaN : Plan.HeightAt(place);
}
