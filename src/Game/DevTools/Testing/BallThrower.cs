namespace Torvik.DevTools.Testing;

/// <summary>Throws balls at a place, and draws the way that they will take.</summary>
public sealed class BallThrower : Component
{
    private const int Steps = 140;

    /// <summary>The pool of the balls, which are physics bodies.</summary>
    public required PoolData Balls { get; init; }

    public required Line Way { get; init; }

    /// <summary>Degrees above the ground.</summary>
    public float Angle { get; set; } = 55;

    public void Throw(Vector3 target)
    {
        var speed = PhysicsUtils.JumpTo(Transform.Position, target, Angle);
        // No arc of this angle leads to a place that is too near.
        if (speed.IsNaN())
            return;

        var ball = Pools.Get<Rigidbody>(Balls, at: Transform.Position);
        ball.Teleport(Transform.Position);
        ball.Velocity = speed;
        var places = PhysicsUtils.GetPrediction(ball.Drag, Transform.Position, speed, Steps);
        Way.Points = [.. places.TakeWhile(place => place.Y >= target.Y)];
    }
}
