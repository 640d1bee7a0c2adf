using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Highlighting;
using Torvik.Manipulators;
using Torvik.Places;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Something that a boss sends over the floor. It can go straight ahead, follow its target, bounce off walls, grow like
/// a wave, or burst where it ends. It comes out of a pool and goes back by itself.
/// </summary>
public sealed class EnemyShot : Component
{
    private const float SecondsAfterEnd = .8f;
    private const float SecondsToSink = .35f;

    /// <summary>The distance to a target at which a shot that bursts does so without being touched.</summary>
    private const float Near = 1.6f;

    /// <summary>The part of its life after which a wave has its full size.</summary>
    private const float GrowingPart = .85f;

    /// <summary>How far ahead of a wave there must still be ground, in world units.</summary>
    private const float Foresight = 2;

    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks);

    private readonly Action<HitInfo> _end;
    private HitTrigger _trigger = null!;
    private MaterialIntervalHighlighter _blinking = null!;
    private Enemy _shooter = null!;
    private HitInfo _hit;
    private Transform? _target;
    private AttackField? _burst;
    private Vector3 _size;
    private float _age;
    private MoveObjectByWaypoints? _way;

    public EnemyShot() => _end = _ => End();

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; init; }

    /// <summary>The body that is seen while it flies.</summary>
    public required GameObject Body { get; init; }

    public float Speed { get; init; } = 12;

    /// <summary>The speed at the end of its life, if it gets faster on the way; 0 keeps the first speed.</summary>
    public float LastSpeed { get; init; }

    public float Height { get; init; } = 1.3f;

    /// <summary>
    /// The height at which it starts, for shots that leave a mouth far above the floor: they sink to their height at
    /// once. 0 if it begins there.
    /// </summary>
    public float FirstHeight { get; init; }

    public float Lifetime { get; init; } = 4;

    /// <summary>Degrees a second by which it turns to its target.</summary>
    public float TurnSpeed { get; init; }

    /// <inheritdoc cref="LastSpeed"/>
    public float LastTurnSpeed { get; init; }

    /// <summary>Seconds for which it flies straight at first.</summary>
    public float StraightSeconds { get; init; } = .5f;

    /// <summary>How many times walls throw it back.</summary>
    public int Bounces { get; init; }

    /// <summary>How much faster it gets with each bounce.</summary>
    public float SpeedPerBounce { get; init; }

    /// <summary>True for a wave: it goes through everybody, and breaks where the ground ends.</summary>
    public bool IsWave { get; init; }

    /// <summary>True if a wave breaks at the first target that it hits.</summary>
    public bool BreaksAtHit { get; init; }

    /// <summary>How many times as large its body gets on the way, along each axis.</summary>
    public Vector3 Growth { get; init; } = Vector3.One;

    /// <summary>Seconds in which it grows to its full size at first.</summary>
    public float SecondsToGrow { get; init; }

    /// <summary>The effect that is put on everybody whom it touches.</summary>
    public EffectInfo? Effect { get; init; }

    /// <summary>
    /// The radius of the burst at its end. A shot that bursts doesn't hurt by touching; 0 for no burst.
    /// </summary>
    public float BurstRadius { get; init; }

    public float BurstWarning { get; init; } = .8f;

    /// <summary>An effect where it bursts. It goes back to its pool by itself.</summary>
    public PoolData? BurstPool { get; init; }

    /// <summary>True if the player sees during the flight how far the burst will reach.</summary>
    public bool ShowsReach { get; init; }

    /// <summary>The pool of other shots that fly to all sides from where it ends, each half as strong.</summary>
    public PoolData? Splinters { get; init; }

    public int SplinterCount { get; init; } = 6;

    public Signal OnBounce { get; } = [];
    public Signal OnBurst { get; } = [];
    public Signal OnEnd { get; } = [];

    /// <summary>True until it hits somebody or comes to its end.</summary>
    [Runtime]
    public bool IsFlying { get; private set; }

    /// <summary>The enemy that has sent it.</summary>
    public Enemy Shooter => _shooter;

    private Vector3 Floor => Transform.Position - new Vector3(0, Height, 0);

    /// <summary>True once its shooter is gone or dead. Nobody should faint after a victory.</summary>
    private bool IsVain => !_shooter.Exists() || _shooter.Health.IsDead;

    private bool IsGroundAhead =>
        Game.Current.Navigation.Sample(
            Transform.Position + Transform.Forward * Foresight - new Vector3(0, Height, 0),
            Foresight,
            out _
        );

    private bool IsNearTarget => _target.Exists() && Vectors.FlatDistance(Transform.Position, _target.Position) < Near;

    public void Fire(Enemy shooter, Vector3 way, HitInfo hit, Transform target)
    {
        (_shooter, _hit, _target) = (shooter, hit with { Source = GameObject, Thrower = hit.Source }, target);
        (_age, IsFlying) = (0, true);
        Transform.Position += new Vector3(0, Height, 0);
        Transform.Rotation = Angles.Look(way.Flat());
        Grow();
        Body.Active = true;
        if (FirstHeight > 0)
        {
            Body.Transform.LocalPosition = new(0, FirstHeight - Height, 0);
            Body.Transform.LocalMoveYTo(0, SecondsToSink).SetEase(Ease.InQuad);
        }
        if (_way is not null)
        {
            _way.Waypoints = PlanWay();
            _way.Move();
        }
        if (BurstRadius <= 0)
            _trigger.ActivateWithNoTimeLimit(_hit);
        _burst = ShowsReach ? AttackField.Show(this, AttackShape.Circle(BurstRadius), Floor) : null;
    }

    protected override void OnCreate()
    {
        _trigger = Need<HitTrigger>();
        _blinking = Body.Add(new MaterialIntervalHighlighter());
        _trigger.SetEffect(Effect);
        _size = Body.Transform.LocalScale;
        if (!IsWave || BreaksAtHit)
            _trigger.Hit += _end;
        if (Bounces <= 0)
            return;

        _way = GameObject.Add(new MoveObjectByWaypoints { MoveSpeed = Speed, SpeedIncrease = SpeedPerBounce });
        _way.OnDirectionChanged.Add(OnBounce.Raise);
        _way.OnArrived.Add(End);
    }

    protected override void OnDestroy() => _trigger.Hit -= _end;

    protected override void OnFrame()
    {
        if (!IsFlying)
            return;

        _age += Time.Delta;
        if (TurnSpeed > 0 && _age > StraightSeconds && _target.Exists())
            Follow(_target.Position);
        if (_way is null)
            Fly((Speed + GrowthOf(Speed, LastSpeed)) * Time.Delta);
        _burst?.Lie(Floor);
        if (Growth != Vector3.One || SecondsToGrow > 0)
            Grow();
        if (_age > Lifetime || IsVain || BurstRadius > 0 && IsNearTarget || IsWave && !IsGroundAhead)
            End();
    }

    protected override void OnDisable() => _burst.OrNull()?.HideFor(this);

    private void Follow(Vector3 place)
    {
        var wanted = Angles.Look((place - Transform.Position).Flat());
        var turn = (TurnSpeed + GrowthOf(TurnSpeed, LastTurnSpeed)) * Time.Delta;
        Transform.Rotation = Angles.Towards(Transform.Rotation, wanted, turn);
    }

    private void Grow()
    {
        const float Smallest = .01f;

        var part = SecondsToGrow > 0 ? Math.Clamp(_age / SecondsToGrow, Smallest, 1) : 1;
        Body.Transform.LocalScale =
            _size * part * Vector3.Lerp(Vector3.One, Growth, MathF.Min(1, _age / Lifetime / GrowingPart));
    }

    private float GrowthOf(float first, float last) => last > 0 ? (last - first) * MathF.Min(1, _age / Lifetime) : 0;

    private void Fly(float way)
    {
        if (Game.Current.Physics.Ray(Transform.Position, Transform.Forward, way, Obstacles) is null)
            Transform.Position += Transform.Forward * way;
        else
            End();
    }

    /// <summary>Plans the way: the places where walls throw it back, and where it ends.</summary>
    private List<Vector3> PlanWay()
    {
        // Without this distance it would start in the wall that throws it back.
        const float OffWall = .05f;

        var places = new List<Vector3>(Bounces + 1);
        var (place, way, left) = (Transform.Position, Transform.Forward, Speed * Lifetime);
        while (places.Count <= Bounces && left > 0)
        {
            var wall = Game.Current.Physics.Ray(place, way, left, Obstacles);
            var length = wall?.Distance ?? left;
            place += way * MathF.Max(0, length - OffWall);
            places.Add(place);
            left -= length;
            if (wall is not { } met)
                break;
            way = Vector3.Reflect(way, met.Normal.Flat().Normalized()).Flat().Normalized();
        }
        return places;
    }

    private void End()
    {
        if (!IsFlying)
            return;

        IsFlying = false;
        _way?.Stop();
        Run(BurstRadius > 0 && !IsVain ? Burst() : Vanish());
    }

    private IEnumerator<Wait> Burst()
    {
        _burst ??= AttackField.Show(this, AttackShape.Circle(BurstRadius), Floor);
        _blinking.StartExplosionBlinking(BurstWarning);
        for (var time = 0f; time < BurstWarning && !IsVain; time += Time.Delta)
        {
            _burst.Filled = time / BurstWarning;
            yield return Wait.Frame;
        }
        if (!IsVain)
        {
            _burst.Strike(_hit);
            OnBurst.Raise();
            if (BurstPool is not null)
                Pools.Get(BurstPool, at: Floor);
        }
        _burst.Hide();
        yield return Wait.For(Vanish());
    }

    private void Scatter(PoolData splinters)
    {
        var hit = _hit with { Amount = _hit.Amount / 2, Source = _hit.Thrower };
        for (var i = 0; i < SplinterCount; i++)
        {
            // The first two leave room for a player who has just run straight away from the shot.
            var way = Vector3.Transform(
                Transform.Forward,
                Angles.About(Vector3.UnitY, (i + .5f) * 360 / SplinterCount)
            );
            Pools
                .Get<EnemyShot>(splinters, at: Transform.Position - new Vector3(0, Height, 0))
                .Fire(_shooter, way, hit, _target!);
        }
    }

    private IEnumerator<Wait> Vanish()
    {
        _trigger.Deactivate();
        _burst?.HideFor(this);
        Body.Active = false;
        OnEnd.Raise();
        if (Splinters is not null && !IsVain)
            Scatter(Splinters);
        yield return Wait.Seconds(SecondsAfterEnd);
        Pools.TryReturn(Pool, GameObject);
    }
}
