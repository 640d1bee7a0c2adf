namespace Torvik.Enemies.Specials;

/// <summary>
/// Gets away from players who crowd the enemy: it vanishes, and comes out of its smoke at the other side of its hall.
/// </summary>
public sealed class RetreatAttack : SpecialAttack
{
    private const float SecondsToGo = .3f;
    private const float SecondsToCome = .4f;
    private const float Smallest = .05f;

    /// <summary>An effect where it was and where it is. It goes back to its pool by itself.</summary>
    public required PoolData Smoke { get; init; }

    /// <summary>The distance from the middle of its hall at which it appears, in world units.</summary>
    public float Distance { get; init; } = 11;

    protected override IEnumerator<Wait> Perform()
    {
        var middle = Self.SpawnPosition;
        var way = (middle - FirstAim).Flat().Normalized();
        if (!Game.Current.Navigation.Sample(middle + way * Distance, Distance / 2, out var place))
            yield break;

        var size = Transform.LocalScale;
        OnWarning.Raise();
        Self.ToggleDetection(false);
        try
        {
            Pools.Get(Smoke, at: Transform.Position);
            Transform.ScaleTo(size * Smallest, SecondsToGo).SetEase(Ease.InBack);
            yield return Wait.Seconds(SecondsToGo);
            if (Self.IsDecidedHere)
                Self.Agent.Warp(place);
            Transform.Rotation = Angles.Look((Target.Position - place).Flat());
            Pools.Get(Smoke, at: place);
            OnStrike.Raise();
            Transform.ScaleTo(size, SecondsToCome).SetEase(Ease.OutBack);
            yield return Wait.Seconds(SecondsToCome);
        }
        finally
        {
            Tween.KillAll(Transform);
            Transform.LocalScale = size;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
    }
}
