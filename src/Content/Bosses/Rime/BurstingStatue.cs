/*
 * Shows a statue of ice that fills a ring for 1.5 seconds, strikes once inside it, thaws and
 * returns to its pool, all in the routine that Begin starts.
 */
using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Bosses;

/// <summary>A figure of ice that nobody should stand beside. It comes out of a pool and goes back by itself.</summary>
public sealed class BurstingStatue : Component
{
    private const float Radius = 4.2f;
    private const float Fuse = 1.5f;

    private HitInfo _hit;
    private AttackField? _field;

    public required IceFigure Ice { get; init; }

    public Signal OnBurst { get; } = [];

    public void Begin(HitInfo hit)
    {
        _hit = hit;
        Ice.Cast = RimeFigure.Statue;
        Ice.Freeze(.05f);
        Run(Stand());
    }

    /// <summary>
    /// Takes the mark away if the statue is switched off before Stand has hidden it.
    /// </summary>
    protected override void OnDisable() => _field?.HideFor(this);

    private IEnumerator<Wait> Stand()
    {
        _field = AttackField.Show(this, AttackShape.Circle(Radius), Transform.Position);
        for (var time = 0f; time < Fuse; time += Time.Delta)
        {
            // Half full at .75 seconds; the loop ends before 1, and the blow follows.
            _field.Filled = time / Fuse;
            yield return Wait.Frame;
        }
        _field.Strike(_hit);
        _field.Hide();
        Ice.Thaw(.08f);
        Pools.Get(RimeEffects.ShatterPool, at: Transform.Position);
        OnBurst.Raise();
        // Leaves time for the thaw of .08 seconds.
        yield return Wait.Seconds(.6f);
        Pools.TryReturn(RimeShots.Statues, GameObject);
    }
}
