namespace Torvik.Content.PlaceKit;

/// <summary>One room or way of a <see cref="FloorPlan"/>.</summary>
internal interface IPlanPiece
{
    Vector2 Min { get; }
    Vector2 Max { get; }

    /// <summary>World units to its edge, below 0 outside.</summary>
    float RoomAt(Vector2 place);

    /// <summary>True if its own slab lies there.</summary>
    bool Carries(Vector2 place);

    float HeightAt(Vector2 place);

    /// <summary>The slab that carries people here. Its top is the ground.</summary>
    /// <param name="margin">How far the slab reaches beyond the piece's edge, where it is level.</param>
    GameObject MakeGround(float thickness, float margin);
}
