using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Order! The gavel comes down on one lane, the flat arm on the other. Between them the player sits quite well.
/// </summary>
public sealed class DualSlamAttack : SpecialAttack
{
    private const float Aside = 4.8f;
    private const float Length = 22;
    private const float Width = 5.2f;
    private const float Warning = 1.4f;

    /// <summary>Raised when an arm has come down on the table, with the place.</summary>
    public event Action<Vector3>? Landed;

    protected override IEnumerator<Wait> Perform()
    {
        var (right, left) = (MarkLane(Aside), MarkLane(-Aside));
        yield return WindUp(BoardMoves.DualSlam, BilgeClips.RightSlamHits, Warning, right);
        Land(right);
        yield return WindUp(BilgeClips.LeftSlamHits - BilgeClips.RightSlamHits, left);
        Land(left);
        yield return Wait.Seconds(1.1f);
    }

    private AttackField MarkLane(float aside) =>
        MarkAt(Transform.ToWorldPoint(new(aside, 0, -2)), AttackShape.Lane(Length, Width), Transform.Rotation);

    private void Land(AttackField lane)
    {
        lane.Strike(Hit);
        lane.Hide();
        Landed?.Invoke(lane.Transform.Position + lane.Transform.Forward * 12);
    }
}
