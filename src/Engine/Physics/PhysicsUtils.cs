namespace Engine;

/// <summary>Helps with bodies that fly.</summary>
public static class PhysicsUtils
{
    /// <summary>Whether all bodies and triggers stand still.</summary>
    public static bool Frozen
    {
        get => !Game.Current.Physics.Automatic;
        set => Game.Current.Physics.Automatic = !value;
    }

    /// <summary>Stops the body. It hangs where it is until it is no longer <see cref="Rigidbody.Kinematic"/>.</summary>
    public static void Freeze(this Rigidbody body) =>
        (body.Velocity, body.AngularVelocity, body.Kinematic) = (Vector3.Zero, Vector3.Zero, true);

    /// <summary>The speed with which a body has to be thrown to come down at a point.</summary>
    /// <param name="jumpAngle">Degrees above the ground.</param>
    /// <returns>NaN if there is no way there at that angle.</returns>
    public static Vector3 JumpTo(Vector3 from, Vector3 to, float jumpAngle)
    {
        var way = (to - from).Flat();
        var distance = way.Length();
        var (sine, cosine) = MathF.SinCos(jumpAngle * MathF.PI / 180);
        var drop = from.Y - to.Y + distance * sine / cosine;
        var speed = MathF.Sqrt(distance * distance * Game.Current.Physics.Gravity.Length() / 2 / drop) / cosine;
        return way.Normalized() * (speed * cosine) + new Vector3(0, speed * sine, 0);
    }

    /// <summary>Where a body will be after each of the next steps of the simulation, if nothing stops it.</summary>
    public static Vector3[] GetPrediction(float rigidbodyDrag, Vector3 pos, Vector3 velocity, int steps)
    {
        var seconds = Time.FixedDelta;
        var left = 1 - seconds * rigidbodyDrag;
        var places = new Vector3[steps];
        for (var i = 0; i < steps; i++)
        {
            velocity = (velocity + Game.Current.Physics.Gravity * seconds) * left;
            places[i] = pos += velocity * seconds;
        }
        return places;
    }
}
