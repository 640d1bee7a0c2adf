using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Sends a shot down a lane that comes apart at its end. The ways of its parts are marked too, so that the player sees
/// where to stand.
/// </summary>
public sealed class DivisionAttack : SpecialAttack
{
    private const float Height = 1.2f;

    public required string Movement { get; init; }
    public required float Lands { get; init; }

    /// <summary>
    /// The pool of the shots: a <see cref="ProjectileBehaviour"/> with a <see cref="SplitStep"/> that takes the parts
    /// out of another pool.
    /// </summary>
    public required PoolData Shots { get; init; }

    /// <summary>The ground that the shot covers, and that each of its parts covers.</summary>
    public required AttackShape Lane { get; init; }
    public required AttackShape PartLane { get; init; }

    /// <summary>Degrees to the right at which each of the parts goes on.</summary>
    public required float[] Parts { get; init; }

    public float Warning { get; init; } = 1.1f;

    /// <summary>
    /// Seconds for which the parts wait before they go on, and seconds until they have come to their ends.
    /// </summary>
    public required float PartDelay { get; init; }
    public float Rest { get; init; } = 1.2f;

    protected override IEnumerator<Wait> Perform()
    {
        var lane = Mark(Lane);
        yield return WindUp(Movement, Lands, Warning, lane);

        var start = Transform.Position + new Vector3(0, Height, 0);
        var hit = Hit with { Thrower = GameObject };
        var shot = Pools.Get<ProjectileBehaviour>(Shots, at: start, turn: Transform.Rotation);
        shot.Fire(hit, start, Target);
        while (!shot.IsHit)
            yield return Wait.Frame;

        lane.Hide();
        // A shot that has hit somebody as a whole doesn't come apart.
        if (shot.Damage.Amount <= 0)
            yield break;

        var place = shot.Transform.Position - new Vector3(0, Height, 0);
        var marks = Array.ConvertAll(
            Parts,
            angle => MarkAt(place, PartLane, Transform.Rotation * Angles.About(Vector3.UnitY, angle))
        );
        for (var time = 0f; time < Rest; time += Time.Delta)
        {
            foreach (var mark in marks)
                mark.Filled = MathF.Min(1, time / PartDelay);
            yield return Wait.Frame;
        }
    }
}
