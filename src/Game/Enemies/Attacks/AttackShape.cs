namespace Torvik.Enemies.Attacks;

/// <summary>The ground that a blow covers, seen from the attacker.</summary>
public readonly record struct AttackShape
{
    /// <summary>The radius, or the length of a lane.</summary>
    public float Reach { get; private init; }

    /// <summary>Degrees; 0 for a lane.</summary>
    public float Angle { get; private init; }

    /// <summary>The width of a lane.</summary>
    public float Width { get; private init; }

    /// <summary>The distance from the striker to the middle of the shape.</summary>
    public float Ahead { get; private init; }

    public bool IsLane => Width > 0;

    /// <param name="ahead">How far in front of the striker the middle lies.</param>
    public static AttackShape Circle(float radius, float ahead = 0) => Fan(radius, 360) with { Ahead = ahead };

    public static AttackShape Fan(float radius, float angle) => new() { Reach = radius, Angle = angle };

    public static AttackShape Lane(float length, float width) => new() { Reach = length, Width = width };

    /// <param name="place">A place seen from the middle: x to the striker's right, z in front of it.</param>
    public bool Covers(Vector3 place)
    {
        if (IsLane)
            return place.Z >= 0 && place.Z <= Reach && MathF.Abs(place.X) <= Width / 2;

        place = place.Flat();
        return place.Length() <= Reach && Vectors.Angle(Vector3.UnitZ, place) <= Angle / 2;
    }
}
