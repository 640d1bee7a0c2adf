using Torvik.Combat;

namespace Torvik.Enemies;

/// <summary>
/// Lets a body go limp and tumble when a heavy blow fells it: off its feet, head over heels, until it lies there. Its
/// <see cref="EnemyPushManager"/> carries it over the ground meanwhile.
/// </summary>
public sealed class CharacterRagdoll : Component
{
    /// <summary>
    /// The part of the full health from which on a blow throws a body over. A critical blow always does.
    /// </summary>
    private const float HeavyPart = .5f;

    /// <summary>The upward speed of a body of weight 1, in world units a second.</summary>
    private const float Lift = 8.5f;
    private const float Gravity = 26;
    private const float Bounce = .34f;
    private const float LeastBounce = 1.4f;

    /// <summary>The part of its height at which the hips of a lying body are.</summary>
    private const float LyingPart = .24f;

    /// <summary>Degrees by which a body turns until it lies: once round, and on to the ground.</summary>
    private const float FullTumble = 450;
    private const float ShortTumble = 90;

    /// <summary>The weight from which on bodies don't turn over.</summary>
    private const float Light = 1.2f;
    private const float SecondsToSettle = .25f;

    /// <summary>
    /// Seconds for which the news of the blow may be older than the news of the death, where another game decides.
    /// </summary>
    private const float LongestNews = .3f;

    /// <summary>Degrees by which limbs fly about, and how often they do so in a second.</summary>
    private const float Flailing = 46;
    private const float FlailsPerSecond = 2.6f;

    private static readonly J[] Limbs =
    [
        J.ArmR,
        J.ForeR,
        J.ArmL,
        J.ForeL,
        J.LegR,
        J.ShinR,
        J.LegL,
        J.ShinL,
        J.Chest,
        J.Head,
    ];

    /// <summary>How the limbs of a lying body are turned, in the order of the limbs.</summary>
    private static readonly Vector3[] Sprawl =
    [
        new(-30, 0, -105),
        new(-24, 0, 0),
        new(-20, 0, 80),
        new(-50, 0, 0),
        new(-14, 0, -20),
        new(34, 0, 0),
        new(-6, 0, 14),
        new(12, 0, 0),
        new(0, 0, 0),
        new(10, 26, 0),
    ];

    private readonly float[] _phases = new float[Limbs.Length];
    private Enemy _enemy = null!;
    private LegacyHealth _health = null!;
    private Animator _animator = null!;
    private float _hips;
    private float _height;
    private float _speed;
    private float _flight;
    private float _age;
    private float _tumble;
    private float _limpness;
    private bool _isFlying;
    private (Vector3 From, double Time) _heavyBlow;

    /// <summary>The same weight as that of its <see cref="EnemyPushManager"/>.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>True once the body has gone limp. It stays so until its next life.</summary>
    public bool IsOn => _limpness > 0;

    /// <summary>Raised when the body hits the ground for the first time.</summary>
    public event Action? Landed;

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _health = Need<LegacyHealth>();
        _animator = Need<Animator>();
        Enabled = false;
        _health.HitInfoEvent += Feel;
        _health.Died += OnDied;
    }

    protected override void OnDestroy()
    {
        _health.HitInfoEvent -= Feel;
        _health.Died -= OnDied;
    }

    protected override void OnEnable() => _animator.Posing += GoLimp;

    protected override void OnDisable()
    {
        _animator.Posing -= GoLimp;
        (_limpness, _isFlying) = (0, false);
        Enabled = false;
    }

    protected override void OnFrame()
    {
        if (_enemy.CurrentState != Enemy.State.Dead)
        {
            Enabled = false;
            return;
        }
        _age += Time.Delta;
        _limpness = MathF.Min(1, _limpness + Time.Delta / SecondsToSettle * 2);
        Fall();
        _animator.Repose();
    }

    private void Feel(HitInfo hit)
    {
        if (IsOn || !hit.Source.Exists() || !hit.IsCritical && hit.Amount < _health.MaxValue * HeavyPart)
            return;
        if (_health.IsDead)
            TurnOn(hit.Source.Transform.Position);
        else
            _heavyBlow = (hit.Source.Transform.Position, Time.Now);
    }

    private void OnDied(IHealth health)
    {
        if (
            !IsOn
            && _health is { IsSpawned: true, HasStateAuthority: false }
            && Time.Now - _heavyBlow.Time < LongestNews
        )
            TurnOn(_heavyBlow.From);
    }

    private void TurnOn(Vector3 from)
    {
        _hips = _animator.Rig!.Pivots[(int)J.Hips].Y;
        _height = _hips;
        _speed = Lift / MathF.Sqrt(Weight);
        _flight = _speed * 2 / Gravity;
        // A body that is struck from behind falls on its face.
        var isFront = Vector3.Dot(Transform.Forward, from - Transform.Position) >= 0;
        _tumble = (Weight < Light ? FullTumble : ShortTumble) * (isFront ? -1 : 1);
        for (var i = 0; i < _phases.Length; i++)
            _phases[i] = Dice.Range(0, MathF.Tau);
        (_age, _limpness, _isFlying) = (0, .01f, true);
        Enabled = true;
    }

    private void Fall()
    {
        var floor = _hips * LyingPart;
        _speed -= Gravity * Time.Delta;
        _height += _speed * Time.Delta;
        if (_height > floor)
            return;

        _height = floor;
        _speed = -_speed * Bounce;
        if (_speed < LeastBounce)
            _speed = 0;
        if (!_isFlying)
            return;

        _isFlying = false;
        Landed?.Invoke();
    }

    private void GoLimp(Pose pose)
    {
        var turned = Math.Clamp(_age / (_flight + SecondsToSettle), 0, 1);
        // The body turns evenly, and slows down on the ground.
        turned = 1 - (1 - turned) * (1 - turned);
        pose[J.Root] = Vector3.Lerp(pose[J.Root], default, _limpness);
        pose[J.Hips] = Vector3.Lerp(pose[J.Hips], new(_tumble * turned, 0, 0), _limpness);
        pose.Pos = new(0, (_height - _hips) / _animator.Rig!.Scale, 0);
        pose.Squash = 0;
        var flailing = Flailing * (1 - turned);
        for (var i = 0; i < Limbs.Length; i++)
        {
            var swing = MathF.Sin(_phases[i] + _age * FlailsPerSecond * MathF.Tau) * flailing;
            pose[Limbs[i]] = Vector3.Lerp(pose[Limbs[i]], Sprawl[i] + new Vector3(swing, 0, swing / 3), _limpness);
        }
    }
}
