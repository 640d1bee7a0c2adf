using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Somebody has pushed in: he walks along the rope, a quarter of the way round his hall, and keeps order where he
/// stops. Players who walk with him can hit him meanwhile.
/// </summary>
public sealed class QueueRound : SpecialAttack
{
    private const float Seconds = 3;

    /// <summary>His distance from the middle of his hall, and how far he looks ahead on that circle.</summary>
    private const float Radius = 9;
    private const float DegreesAhead = 30;

    protected override IEnumerator<Wait> Perform()
    {
        OnWarning.Raise();
        Self.Animator.Play("Move", fade: .15f);
        Self.Agent.StoppingDistance = 0;
        var middle = Self.Arena?.Transform.Position ?? Self.SpawnPosition;
        for (var end = Time.Now + Seconds; Time.Now < end; )
        {
            var way = (Transform.Position - middle).Flat().Normalized() * Radius;
            Self.Agent.Destination = middle + Vector3.Transform(way, Angles.About(Vector3.UnitY, DegreesAhead));
            yield return Wait.Frame;
        }
        Self.Agent.ResetPath();
        Self.SpawnPosition = Transform.Position;
    }
}
