using Torvik.Bosses;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>
/// Opens the museum: there you stand in ice, in every pose in which she has hit you, and each statue attacks you. If
/// she never hit you, she is speechless.
/// </summary>
public sealed class MuseumAttack : SpecialAttack
{
    private const float SecondsToLook = 1.9f;
    private const float SecondsBetween = .75f;
    private const float SecondsToShatter = .1f;

    /// <summary>Seconds in which the last wave crosses the ice.</summary>
    private const float SecondsToCross = 1.4f;
    private const float SecondsSpeechless = 5;

    /// <summary>World units in front of the plinth where a wave begins, clear of the plinth itself.</summary>
    private const float BeforePlinth = 2.4f;

    public required BossVoice Voice { get; init; }

    protected override bool NeedsPlayer => true;

    protected override IEnumerator<Wait> Perform()
    {
        if (Self.Arena?.GetInChildren<PoseMuseum>() is not { } museum)
            yield break;

        var hasExhibits = museum.Count > 0;
        try
        {
            yield return Wait.For(Unveil(museum));
            if (hasExhibits)
                yield return Wait.For(Repeat(museum));
        }
        finally
        {
            // She may fall while the player still looks at the museum.
            museum.Close();
        }
        if (!hasExhibits)
            yield return Wait.For(BeSpeechless());
    }

    private IEnumerator<Wait> Unveil(PoseMuseum museum)
    {
        var hold = Film(Target.GameObject.Need<PlayerFacade>());
        museum.View.Priority = 14;
        try
        {
            Voice.Say(museum.Count > 0 ? "talk_rime_museum" : "talk_rime_empty");
            yield return WindUp(RimeMoves.Unveil, RimeClips.Unveils, RimeClips.Unveils);
            museum.Open();
            yield return Wait.Seconds(SecondsToLook);
        }
        finally
        {
            museum.View.Priority = -1;
            hold.Dispose();
        }
    }

    private IEnumerator<Wait> Repeat(PoseMuseum museum)
    {
        yield return Wait.Seconds(.5f);
        // Hits on the player from now on are remembered too, but stand on no plinth.
        var exhibits = museum.Count;
        var flights = new List<(EnemyShot, AttackField)>(exhibits);
        for (var i = 0; i < exhibits; i++)
        {
            var from = museum.Places[i].Statue.Transform.Position with { Y = Transform.Position.Y };
            var way = (Target.Position - from).Flat().Normalized();
            from += way * BeforePlinth;
            var lane = MarkAt(from, AttackShape.Lane(32, 3.4f), Angles.Look(way));
            yield return WindUp(SecondsBetween, lane);
            museum.Break(i);
            Pools.Get(RimeEffects.ShatterPool, at: from);
            var wave = Pools.Get<EnemyShot>(RimeShots.Waves, at: from);
            wave.Fire(Self, way, Hit, Target);
            flights.Add((wave, lane));
            yield return Wait.For(WatchLanes(flights, i < exhibits - 1 ? SecondsToShatter : SecondsToCross));
        }
    }

    private IEnumerator<Wait> BeSpeechless()
    {
        Self.Health.IsExposed = true;
        try
        {
            for (var time = 0f; time < SecondsSpeechless; time += Time.Delta)
            {
                if (Self.Animator.State == "Move")
                    Self.Animator.Play(RimeMoves.Hurt, fade: .2f);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Self.Health.IsExposed = false;
        }
    }
}
