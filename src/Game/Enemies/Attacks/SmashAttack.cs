using Torvik.Combat;

namespace Torvik.Enemies.Attacks;

/// <summary>
/// Raises whatever it has in its fist while the ground before it fills, and brings it down on everybody who is still there.
/// The animator shows "Special" with its index: 1 is the threat, 2 the blow.
/// </summary>
public sealed class SmashAttack : EnemyAttackSequence
{
    private const int Threat = 1;
    private const int Blow = 2;

    private CombatAnimationListener _listener = null!;
    private AttackField? _field;

    /// <summary>Where it comes down.</summary>
    public required Transform Place { get; init; }

    public required AttackShape Shape { get; init; }

    /// <summary>Seconds from the first sign until the blow begins.</summary>
    public float SpecialAttackDuration { get; set; } = 1;

    /// <summary>World units a second with which it sends people off.</summary>
    public float KnockBack { get; set; } = 14;

    /// <summary>It has come down: for what is heard, felt and left on the floor.</summary>
    public Signal OnLanded { get; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _listener = Enemy.Listener;
    }

    protected override void OnBegun()
    {
        Enemy.Agent.IsStopped = true;
        _listener.OnAnimationEnd += Complete;
        _field = AttackField.Show(this, Shape, Place.Position);
        Run(Announce(_field));
    }

    protected override void OnStrike()
    {
        _field?.Strike(
            new HitInfo
            {
                Amount = Damage,
                Source = GameObject,
                KnockBack = KnockBack,
            }
        );
        _field?.HideFor(this);
        OnLanded.Raise();
    }

    protected override void OnEnded()
    {
        _listener.OnAnimationEnd -= Complete;
        _field?.HideFor(this);
        Enemy.Agent.IsStopped = false;
        Enemy.Animator.Set(EnemyParameters.SpecialIndex, 0);
    }

    private IEnumerator<Wait> Announce(AttackField field)
    {
        Show(Threat);
        for (var time = 0f; time < SpecialAttackDuration; time += Time.Delta)
        {
            field.Filled = time / SpecialAttackDuration;
            yield return Wait.Frame;
        }
        field.Filled = 1;
        Show(Blow);
    }

    private void Show(int index)
    {
        Enemy.Animator.Set(EnemyParameters.SpecialIndex, index);
        Enemy.Animator.Set(EnemyParameters.Special, true);
    }
}
