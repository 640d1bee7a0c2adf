using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>Borrik takes the last two posts of the queue, leaps, and comes down on players who stand below.</summary>
public sealed class ThroneLeap : SpecialAttack
{
    private const float Radius = 5;

    public required ThroneSeat Seat { get; init; }

    /// <summary>Raised when he strikes post on post and they glow.</summary>
    public Signal OnArmed { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        var queue = Self.Arena?.GetInChildren<HeadOfTheQueue>();
        Self.ToggleDetection(false);
        try
        {
            // Players who have seen him get up before see only the end of it.
            if (Self.Animator.State != BorrikMoves.Rise)
            {
                const float Known = BorrikClips.FallsBack + .2f;
                Self.Animator.Play(BorrikMoves.Rise, fade: .25f, from: Known / BorrikClips.Rise.Length);
                yield return Wait.Seconds(BorrikClips.IsUp - Known + .2f);
            }
            Self.Animator.Play(BorrikMoves.TakePosts, fade: .2f);
            yield return Wait.Seconds(BorrikClips.PostsInHand);
            queue?.Posts.Active = false;
            yield return Wait.Seconds(BorrikClips.PostsGlow - BorrikClips.PostsInHand);
            OnArmed.Raise();
            yield return Wait.Seconds(BorrikClips.TakePosts.Length - BorrikClips.PostsGlow);
            var field = Mark(AttackShape.Circle(Radius));
            yield return WindUp(BorrikMoves.Leap, BorrikClips.LeapLands, BorrikClips.LeapLands, field);
            field.Strike(Hit);
            field.Hide();
        }
        finally
        {
            Seat.Leave();
            Self.ToggleDetection(!Self.Health.IsDead);
        }
        yield return Wait.Seconds(BorrikClips.Leap.Length - BorrikClips.LeapLands);
    }
}
