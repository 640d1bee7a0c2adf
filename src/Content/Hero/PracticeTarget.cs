using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Combat;
using Torvik.Content.Enemies;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Strolling;

namespace Torvik.Content.Hero;

/// <summary>
/// A clerk who is paid to be hit; some of them hit back. It falls when its health is gone, and gets up again.
/// </summary>
public sealed class PracticeTarget : Component
{
    private const float SecondsDown = 2.5f;
    private const float FlashSeconds = .09f;
    private const float ShoveForce = 14;

    /// <summary>How far from its place it picks a fight, in world units.</summary>
    private const float Leash = 6;
    private const float Reach = 2.2f;
    private const float SecondsBetweenBlows = 1.8f;

    private static readonly AnimTrigger Hurt = new("Hurt");

    private static readonly AnimatorController Movements = new()
    {
        ["Stand"] = new(HumanClips.Idle) { { Hurt, "Hurt", .03f }, { PracticeWalk.Walking, "Walk", .1f } },
        ["Walk"] = new(HumanClips.Walk) { { Hurt, "Hurt", .03f }, { !PracticeWalk.Walking, "Stand", .1f } },
        ["Hurt"] = new(HumanClips.Hurt) { { When.End, "Stand", .1f }, { Hurt, "Hurt", .03f } },
        ["Poke"] = new(NibClips.Poke.On(NibClips.PokeHits, nameof(Hit))) { { When.End, "Stand", .1f } },
        ["Down"] = new(HumanClips.Die),
        ["Up"] = new(HumanClips.GetUp) { { When.End, "Stand", .1f } },
    };

    private Vector3 _place;
    private IHealth _health = null!;
    private IHittable _hittable = null!;
    private Animator _animator = null!;
    private SkinnedRenderer _body = null!;
    private TaskTree _mind = null!;

    /// <summary>The damage of its pokes; 0 for a clerk who doesn't hit back.</summary>
    public int Damage { get; set; }

    /// <summary>True if it stays down until somebody calls <see cref="GetUp" />.</summary>
    public bool StaysDown { get; set; }

    public required HitTrigger Pen { get; init; }

    public static GameObject Build(Vector3 at, int health, int damage = 0) =>
        new("Practice Target", at: at, turn: new(0, 180, 0), layer: WorldLayers.Enemies)
        {
            new CapsuleCollider
            {
                Radius = .7f,
                Height = 2,
                Centre = new(0, 1, 0),
            },
            new Animator { Rig = Nib.Body.Rig, Controller = Movements },
            new SkinnedRenderer { Model = Nib.Body.Model },
            new ContactShade { Radius = .8f },
            new HealthBlockSystem { ParticlePool = BlockEffects.Shields, BlockChance = damage > 0 ? .2f : 0 },
            new Health { InitHealth = health },
            new HealthHitReceiver(),
            new HealthDetectableObject(),
            new HealthPresenter { HealthBarPool = HealthBars.EnemyBars, BarOffset = new(0, 2.6f, 0) },
            new HitTextPresenter(),
            new GameObject("Pen", at: new(0, 1, 1.4f), layer: WorldLayers.Detectors)
            {
                new SphereCollider { Radius = 1.2f },
                new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            }.Out(out HitTrigger pen),
            new EnemyPushManager(),
            new PracticeTarget { Damage = damage, Pen = pen },
            new TaskTree { Repeats = true, Root = damage > 0 ? Fighter(at) : new PracticeWalk { Place = () => at } },
        };

    /// <summary>Called by the clip at the moment of the blow.</summary>
    public void Hit()
    {
        var blow = new HitInfo
        {
            Amount = Damage,
            Source = GameObject,
            KnockBack = ShoveForce,
        };
        Pen.Activate(blow, duration: .1f);
    }

    public void GetUp()
    {
        _body.Flash = 0;
        Transform.Position = _place;
        _animator.Play("Up");
        Need<IMakeUndetectableForWhile>().ToggleDetectable(true);
        Need<Collider>().Enabled = true;
        _health.Setup(_health.MaxValue, _health.MaxValue);
        Later(HumanClips.GetUp.Length, () => _mind.Enabled = true);
    }

    protected override void OnCreate()
    {
        _place = Transform.Position;
        _health = Need<IHealth>();
        _hittable = Need<IHittable>();
        _animator = Need<Animator>();
        _body = Need<SkinnedRenderer>();
        _mind = Need<TaskTree>();
        _hittable.HitEvent += OnHit;
        _health.Died += OnDied;
    }

    protected override void OnDestroy()
    {
        _hittable.HitEvent -= OnHit;
        _health.Died -= OnDied;
    }

    /// <summary>
    /// A clerk who hits back. Blows push it away, and it comes back for more; it goes home when its opponent leaves.
    /// </summary>
    private static SelectorTask Fighter(Vector3 home) =>
        new()
        {
            new SequenceTask
            {
                Aborts = TaskAborts.Both,
                Children =
                {
                    new PlayerNear { Place = home, Radius = Leash },
                    new PracticeWalk { Place = () => PlayerFacade.Instance!.Transform.Position, Distance = Reach },
                    new PracticePoke(),
                    new WaitTask { Seconds = SecondsBetweenBlows },
                },
            },
            new PracticeWalk { Place = () => home },
        };

    private void OnHit(HitResult result)
    {
        _body.Flash = 1;
        Later(FlashSeconds, () => _body.Flash = 0);
        if (!result.WasKilled)
            _animator.Fire(Hurt);
    }

    private void OnDied(IHealth health)
    {
        _mind.Enabled = false;
        _animator.Unfire(Hurt);
        _animator.Play("Down");
        // Players beside it leave it alone while it is down, and notice it anew when it is up again.
        Need<IMakeUndetectableForWhile>().ToggleDetectable(false);
        Need<Collider>().Enabled = false;
        CancelCalls();
        if (!StaysDown)
            Later(SecondsDown, GetUp);
    }
}
