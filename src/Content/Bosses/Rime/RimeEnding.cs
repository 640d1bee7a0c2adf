/*
 * Plays her death as a timed sequence. Enabling shows the figure, hides the mittens and listens
 * for the enemy's Dead; that event starts Freeze, which swaps the figure for an ice statue,
 * shatters it and leaves the mittens. OnFreeze and OnBurst tell listeners of the two beats, 1.25
 * seconds apart.
 */
using Torvik.Enemies;

namespace Torvik.Content.Bosses;

/// <summary>She turns it down once too often: what is left of her on the ice is a pair of mittens.</summary>
public sealed class RimeEnding : Component
{
    private const float SecondsToFreeze = .35f;
    private const float SecondsOfSilence = .9f;

    private Enemy _rime = null!;

    public required GameObject Figure { get; init; }
    public required IceFigure Ice { get; init; }
    public required GameObject Mittens { get; init; }

    public Signal OnFreeze { get; } = [];
    public Signal OnBurst { get; } = [];

    protected override void OnCreate() => _rime = Need<Enemy>();

    protected override void OnEnable()
    {
        (Figure.Active, Mittens.Active) = (true, false);
        _rime.Dead += End;
    }

    protected override void OnDisable() => _rime.Dead -= End;

    private void End(Enemy rime) => Run(Freeze());

    private IEnumerator<Wait> Freeze()
    {
        yield return Wait.Seconds(RimeClips.FreezesOver);
        // Set before freezing: this cast has the last pose of the clip that the Death state plays.
        Ice.Cast = RimeFigure.LastStatue;
        Ice.Freeze(SecondsToFreeze);
        OnFreeze.Raise();
        yield return Wait.Seconds(SecondsToFreeze);
        // Hidden only once the ice has had its time to close over her.
        Figure.Active = false;
        yield return Wait.Seconds(SecondsOfSilence);
        Ice.Thaw(.1f);
        Pools.Get(RimeEffects.ShatterPool, at: Transform.Position);
        OnBurst.Raise();
        Mittens.Active = true;
        _rime.Arena?.GetInChildren<RinkStove>()?.WarmHer();
    }
}
