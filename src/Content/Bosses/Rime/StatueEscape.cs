using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Madam Rime turns to ice and comes out of another figure at the far side of her rink. The ice that she leaves behind
/// bursts.
/// </summary>
public sealed class StatueEscape : SpecialAttack
{
    private const float Distance = 11;

    /// <summary>The figure that thaws where she comes out.</summary>
    public required IceFigure Ice { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        OnWarning.Raise();
        Self.Animator.Play(RimeMoves.Vanish, fade: .1f);
        yield return Wait.Seconds(RimeClips.IsStatue);
        Self.ToggleDetection(false);
        try
        {
            Pools.Get<BurstingStatue>(RimeShots.Statues, at: Transform.Position, turn: Transform.Rotation).Begin(Hit);
            var middle = Self.Arena?.Transform.Position ?? Self.SpawnPosition;
            var away = middle + (middle - Target.Position).Flat().Normalized() * Distance;
            if (Game.Current.Navigation.Sample(away, Distance / 2, out var place))
                Self.Agent.Warp(place);
            Transform.Rotation = Angles.Look((Target.Position - Transform.Position).Flat());
            Ice.Cast = RimeFigure.Statue;
            Ice.Thaw(RimeClips.Appear.Length);
            Self.Animator.Play(RimeMoves.Appear);
            yield return Wait.Seconds(RimeClips.Appear.Length * .6f);
        }
        finally
        {
            Self.ToggleDetection(!Self.Health.IsDead);
        }
        OnStrike.Raise();
        yield return Wait.Seconds(RimeClips.Appear.Length * .4f);
    }
}
