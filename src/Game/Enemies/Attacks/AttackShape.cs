namespace Torvik.Enemies.Attacks;

/// <summary>The ground that a blow covers, seen from whoever strikes.</summary>
public readonly record struct AttackShape
{
    /// <summary>The radius, or the length of a lane.</summary>
    public float Reach { get; private init; }

    /// <summary>Degrees; 0 for a lane.</summary>
    public float Angle { get; private init; }

    /// <summary>Of a lane.</summary>
    public float Width { get; private init; }

    public bool IsLane => Width > 0;

    public static AttackShape Circle(float radius) => Fan(radius, 360);

    public static AttackShape Fan(float radius, float angle) => new() { Reach = radius, Angle = angle };

    public static AttackShape Lane(float length, float width) => new() { Reach = length, Width = width };

    /// <param name="place">From the striker: x to its right, z before it.</param>
    public bool Covers(Vector3 place)
    {
        if (IsLane)
            return place.Z >= 0 && place.Z <= Reach && MathF.Abs(place.X) <= Width / 2;

        place = place.Flat();
        return place.Length() <= Reach && Vectors.Angle(Vector3.UnitZ, place) <= Angle / 2;
    }
}
