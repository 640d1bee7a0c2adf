using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Models;

namespace Torvik.Content.Hero;

/// <summary>A clerk who is paid to be hit: it falls when its health is gone, and gets up again.</summary>
public sealed class PracticeTarget : Component
{
    private const float SecondsDown = 2.5f;
    private const float FlashSeconds = .09f;

    private static readonly AnimTrigger Hurt = new("Hurt");

    private static readonly AnimatorController Movements = new()
    {
        ["Stand"] = new(HumanClips.Idle) { { Hurt, "Hurt", .03f } },
        ["Hurt"] = new(HumanClips.Hurt) { { When.End, "Stand", .1f }, { Hurt, "Hurt", .03f } },
        ["Down"] = new(HumanClips.Die),
        ["Up"] = new(HumanClips.GetUp) { { When.End, "Stand", .1f } },
    };

    private LegacyHealth _health = null!;
    private Animator _animator = null!;
    private SkinnedRenderer _body = null!;

    public static GameObject Build(Vector3 at, int health) =>
        new("Practice Target", at: at, turn: new(0, 180, 0), layer: 15)
        {
            new CapsuleCollider
            {
                Radius = .7f,
                Height = 2,
                Centre = new(0, 1, 0),
            },
            new Animator { Rig = Clerks.Nib.Rig, Controller = Movements },
            new SkinnedRenderer { Model = Clerks.Nib.Model },
            new ContactShade { Radius = .8f },
            new LegacyHealth
            {
                InitHealth = health,
                HealthBarPool = HealthBars.EnemyBars,
                BarOffset = new(0, 2.6f, 0),
            },
            new PracticeTarget(),
        };

    protected override void OnCreate()
    {
        _health = Need<LegacyHealth>();
        _animator = Need<Animator>();
        _body = Need<SkinnedRenderer>();
        _health.Hit += OnHit;
        _health.Died += OnDied;
    }

    protected override void OnDestroy()
    {
        _health.Hit -= OnHit;
        _health.Died -= OnDied;
    }

    private void OnHit(HitResult result)
    {
        _body.Flash = 1;
        Later(FlashSeconds, () => _body.Flash = 0);
        if (!result.WasKilled)
            _animator.Fire(Hurt);
    }

    private void OnDied(IHealth health)
    {
        _animator.Unfire(Hurt);
        _animator.Play("Down");
        // Whoever stands beside it notices it anew when it is up again.
        Need<Collider>().Enabled = false;
        CancelCalls();
        Later(SecondsDown, GetUp);
    }

    private void GetUp()
    {
        _body.Flash = 0;
        _animator.Play("Up");
        Need<Collider>().Enabled = true;
        _health.Setup(_health.MaxValue, _health.MaxValue);
    }
}
