namespace Torvik.Content.PlaceKit;

/// <summary>Tells light and navigation beside it where the plan's walls are, wherever the place was put.</summary>
[Order(-100)]
public sealed class PlanFollower : Component
{
    public required FloorPlan Plan { get; init; }

    /// <summary>True if the edge of the plan is rock, which lamps don't shine through.</summary>
    public required bool IsCave { get; init; }

    /// <summary>Lamps in the rock, each of which lights the rock round it.</summary>
    public required IReadOnlyList<Vector2> Niches { get; init; }

    protected override void OnCreate()
    {
        var origin = GameObject.Parent!.Transform.Position;
        var middle = origin.AsXZ();
        if (Get<LightGrid>() is { } light)
        {
            light.Floor = place => Plan.HeightAt(place - middle) + origin.Y;
            if (IsCave)
                light.Wall = place => WallAt(place - middle);
        }
        if (Get<NavSurface>() is { } surface)
            surface.Floor = (x, z) => FloorAt(new Vector2(x, z) - middle) + origin.Y;
    }

    private float WallAt(Vector2 place)
    {
        const float NicheRadius = 5;

        var room = MathF.Max(Plan.RoomAt(place), Plan.PitAt(place));
        if (room > 0)
            return -room;
        foreach (var niche in Niches)
            room = MathF.Max(room, NicheRadius - Vector2.Distance(place, niche));
        return -room;
    }

    private float FloorAt(Vector2 place) => Plan.RoomAt(place) < 0 ? float.NaN : Plan.HeightAt(place);
}
