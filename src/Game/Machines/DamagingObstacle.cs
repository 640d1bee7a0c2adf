using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// Hurts a player who touches the trigger collider beside it: at once, or each time that he has touched it for a while.
/// </summary>
public sealed class DamagingObstacle : PlayerDetectorNoEvents
{
    private Collider _touch = null!;
    private float _lasted;

    /// <summary>Health that it takes from everybody.</summary>
    public int DamageFlat { get; init; }

    /// <summary>A part of the full health that it takes in addition.</summary>
    public float DamagePercent { get; init; } = .1f;

    /// <summary>
    /// Seconds for which the player can bear it, each time. With 0 the first touch hurts, and then not until the next
    /// touch.
    /// </summary>
    public float Bearable { get; init; }

    /// <inheritdoc cref="HitInfo.KnockBack"/>
    public float KnockBack { get; init; }

    public Signal OnHurt { get; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _touch = Need<Collider>();
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        _lasted = 0;
        if (Bearable == 0)
            Hurt();
    }

    protected override void OnFrame()
    {
        if (!IsPlayerDetected || Bearable == 0)
            return;

        _lasted += Time.Delta;
        if (_lasted < Bearable)
            return;

        _lasted -= Bearable;
        Hurt();
    }

    private void Hurt()
    {
        // The trigger doesn't notice if a body in it was switched off, and is elsewhere now.
        if (PlayerFacade.Instance is not { Health.IsDead: false } player || !Reaches(player.Transform.Position))
            return;

        player.GameObject.Hit(
            new HitInfo
            {
                Amount = DamageFlat + player.Health.PartOf(DamagePercent),
                KnockBack = KnockBack,
                Source = GameObject,
            }
        );
        OnHurt.Raise();
    }

    private bool Reaches(Vector3 feet) => _touch.Bounds.Grown(2).Contains(feet);
}
