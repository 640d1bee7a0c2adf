using Torvik.Hero;

namespace Torvik.Enemies.States;

/// <summary>
/// Lets a brittle enemy fall apart when it is felled. Its pieces fly away from the player, and sink with it.
/// </summary>
public sealed class CrystalEnemyDeadState : EnemyStateBehaviour
{
    private const float MostDelay = .25f;
    private const float SecondsToLie = 2;
    private const float Force = 15;
    private const float Radius = 6;

    private Animator _animator = null!;
    private List<SkinnedRenderer> _whole = [];

    /// <summary>The pieces, by the bone to which each belongs while the enemy is whole.</summary>
    public required IReadOnlyDictionary<J, BrokenPart> DropBones { get; init; }

    public override Enemy.State State => Enemy.State.Dead;

    protected override void OnCreate()
    {
        _animator = Need<Animator>();
        _whole = GetAllInChildren<SkinnedRenderer>(inactive: true);
        base.OnCreate();
    }

    protected override void OnEnter() => Later(Dice.Range(0, MostDelay), FallApart);

    protected override void OnExit()
    {
        CancelCalls();
        Show(isWhole: true);
    }

    private void FallApart()
    {
        Show(isWhole: false);
        var origin = Transform.Position;
        if (PlayerFacade.Instance is { } player)
            origin += (player.Transform.Position - origin).Flat().Normalized();
        foreach (var (joint, part) in DropBones)
        {
            var bone = _animator.Bone(joint);
            (part.Transform.Position, part.Transform.Rotation) = (bone.Position, bone.Rotation);
            part.ThrowAway(Force, origin, Radius, allowParticles: false);
        }
        Later(SecondsToLie, Rest);
    }

    private void Rest()
    {
        foreach (var part in DropBones.Values)
            part.Enabled = false;
    }

    private void Show(bool isWhole)
    {
        foreach (var part in _whole)
            part.Enabled = isWhole;
        foreach (var part in DropBones.Values)
            part.Visibility = !isWhole;
    }
}
