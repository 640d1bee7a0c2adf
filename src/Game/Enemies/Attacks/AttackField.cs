using Torvik.Combat;
using Torvik.Combat.Forces;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Enemies.Attacks;

/// <summary>
/// Shows on the floor where a blow is going to land and how soon, and lands it there. Walls and rocks cut it off.
/// </summary>
public sealed class AttackField : Component
{
    /// <summary>How far marks lie above a floor, so that its stones don't hide them.</summary>
    public const float Lift = .2f;

    public const float RimWidth = .14f;

    /// <summary>Nearly white: the rim shows on every floor, also to eyes that take red for green.</summary>
    public static readonly Color Rim = Color.Hex(0xFFF3D6);

    private const float SecondsToFade = .25f;
    private const float SecondsOfGlare = .2f;

    /// <summary>
    /// A field that strikes again sooner glares only once: a large mark that flashes more than three times a second
    /// hurts some eyes.
    /// </summary>
    private const float SecondsBetweenGlares = .35f;
    private const float ChestHeight = 1.2f;
    private const float DegreesPerRay = 12;

    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks);
    private static readonly uint Players = Layers.Mask(PlayerFacade.BodyLayer);
    private static readonly Paint Pain = new(0xA80A1E, 0xFF5A1E);
    private static readonly Paint Hold = new(0x4A1AD8, 0xA46CFF);
    private static readonly Color Glare = Color.Hex(0xFFF0B8).WithAlpha(.85f);

    private static readonly PoolData Pool = new() { Reference = Build, MaxCapacity = 60 };

    private static readonly PerGame<List<AttackField>> Shown = new(static () => []);

    private readonly List<IDetectable> _found = [];
    private readonly List<ViewCastInfo> _outline = [];
    private Sector _sector = null!;
    private Lane _lane = null!;
    private FieldOfViewMeshGenerator _view = null!;
    private AttackShape _shape;
    private object? _owner;
    private Transform? _striker;
    private Paint _paint = Pain;
    private float _angle;
    private float _glare;
    private double _lastStrike;

    public static bool IsAnyShown => Shown.Value.Count > 0;

    /// <summary>True while it can still strike.</summary>
    [Runtime]
    public bool IsShown { get; private set; }

    /// <summary>
    /// True if the attack holds people more than it hurts them. Such fields have a colour of their own.
    /// </summary>
    internal bool IsHold
    {
        set
        {
            _paint = PaintOf(value);
            Mark.Color = _paint.Ground;
        }
    }

    /// <summary>The effect that is put on everybody who is struck.</summary>
    internal EffectInfo? Effect { get; set; }

    /// <inheritdoc cref="Specials.SpecialAttack.OnHit"/>
    internal Signal<GameObject>? OnHit { get; set; }

    /// <inheritdoc cref="Specials.SpecialAttack.GrowsFrom"/>
    internal float GrowsFrom { get; set; } = 1;

    /// <summary>How full the mark is, from 0 to 1. The blow lands when it is full.</summary>
    [Runtime]
    public float Filled
    {
        get => Mark.Filled;
        set => Mark.Filled = value;
    }

    /// <summary>The end of a lane: as far as walls let it reach.</summary>
    public Vector3 End => Transform.Position + Transform.Forward * _lane.Length;

    private GroundMark Mark => _shape.IsLane ? _lane : _sector;

    /// <summary>The colour of the ground that will be struck.</summary>
    public static Color ColorOf(bool isHold) => PaintOf(isHold).Fill.WithAlpha(1);

    /// <param name="owner">The object that has to hide the field again.</param>
    /// <param name="striker">
    /// The field moves and turns with the striker until it is full; null leaves it where it is.
    /// </param>
    /// <param name="angle">Degrees to the right of the striker's front.</param>
    public static AttackField Show(
        object owner,
        AttackShape shape,
        Vector3 place,
        Transform? striker = null,
        float angle = 0
    )
    {
        var field = Pools.Get<AttackField>(Pool, at: place + new Vector3(0, Lift, 0));
        field._owner = owner;
        field._shape = shape;
        field._striker = striker;
        field._angle = angle;
        field.Begin();
        return field;
    }

    /// <returns>Whether a blow is going to land there.</returns>
    public static bool IsAnyAt(Vector3 place)
    {
        foreach (var field in Shown.Value)
            if (field.Covers(place))
                return true;
        return false;
    }

    /// <returns>Whether the mark covers the place and no obstacle shields it.</returns>
    public bool Covers(Vector3 place)
    {
        var way = (place - Transform.Position).Flat();
        var inside = Transform.ToLocalDirection(way);
        return _shape.Covers(inside) && IsPainted(inside) && MeasureReach(way) >= way.Length();
    }

    /// <returns>The nearest of those whom a blow would hurt now; null if there is nobody.</returns>
    public Transform? FindNearest() => FindTargets().Find(static one => one.IsDetectable)?.GameObject.Transform;

    /// <returns>Whether anybody was hit.</returns>
    public bool Strike(HitInfo hit)
    {
        var hasHit = false;
        foreach (var target in FindTargets())
        {
            if (Effect is not null)
                target.GameObject.Get<LegacyHealth>()?.AddEffect(Effect, hit);
            if (!target.GameObject.Hit(hit))
                continue;

            hasHit = true;
            OnHit?.Raise(target.GameObject);
        }
        if (Time.Now - _lastStrike > SecondsBetweenGlares)
            _glare = 1;
        _lastStrike = Time.Now;
        return hasHit;
    }

    /// <summary>Pulls everybody on the field towards a place for a while, and hurts nobody.</summary>
    /// <param name="force">In world units a second; a negative force pushes them away from the place.</param>
    /// <param name="seconds">
    /// Seconds for which it works, as <paramref name="forceCurve"/> says: see <see cref="TimeUseForce"/>.
    /// </param>
    /// <param name="fieldCurve">What is left of the force at each part of the field's reach, 0 to 1.</param>
    public void Throw(Vector3 source, float force, float seconds, Curve forceCurve, Curve fieldCurve)
    {
        foreach (var target in FindTargets())
        {
            var place = target.GameObject.Transform.Position;
            var pull = ExternalForceApplier.CalculateForce(place, source, force, fieldCurve, _shape.Reach);
            ExternalForceApplier.ApplyTimeUseForce(target.GameObject, pull.Flat(), seconds, forceCurve);
        }
    }

    /// <summary>Moves the field, for attacks that move by themselves.</summary>
    internal void Lie(Vector3 place) => Transform.Position = place + new Vector3(0, Lift, 0);

    /// <summary>Hides the mark. The field still strikes, but nobody sees where.</summary>
    internal void Conceal()
    {
        Mark.Enabled = false;
        Shown.Value.Remove(this);
    }

    /// <summary>Ends the field: it fades where it lies.</summary>
    public void Hide()
    {
        if (!IsShown || !GameObject.IsActive)
            return;

        IsShown = false;
        Shown.Value.Remove(this);
        (_owner, _striker) = (null, null);
        Run(Fade());
    }

    /// <summary>Hides the field, unless it already serves another owner.</summary>
    public void HideFor(object owner)
    {
        if (_owner == owner)
            Hide();
    }

    protected override void OnCreate() =>
        (_sector, _lane, _view) = (Need<Sector>(), Need<Lane>(), GetInChildren<FieldOfViewMeshGenerator>()!);

    protected override void OnDisable() => Shown.Value.Remove(this);

    protected override void OnLateFrame()
    {
        Follow();
        _glare = MathF.Max(0, _glare - Time.Delta / SecondsOfGlare);
        if (IsShown)
            Mark.FilledColor = Color.Lerp(_paint.Fill, Glare, _glare);
    }

    private static Paint PaintOf(bool isHold) => isHold ? Hold : Pain;

    private static GameObject Build() =>
        new("Attack Field")
        {
            new Sector(),
            new Lane(),
            new GameObject("View", at: new(0, ChestHeight, 0))
            {
                new FieldOfViewMeshGenerator
                {
                    TargetMask = Players,
                    ObstacleMask = Obstacles,
                    MeshResolution = 1 / DegreesPerRay,
                },
            },
            new AttackField(),
        };

    private void Begin()
    {
        (_paint, Effect, OnHit, GrowsFrom) = (Pain, null, null, 1);
        _sector.Enabled = !_shape.IsLane;
        _lane.Enabled = _shape.IsLane;
        (_sector.Angle, _lane.Width) = (_shape.Angle, _shape.Width);
        (Mark.Color, Mark.RimColor, Mark.RimWidth, Mark.Filled) = (_paint.Ground, Rim, RimWidth, 0);
        (IsShown, _glare) = (true, 0);
        Shown.Value.Add(this);
        Follow();
    }

    private List<IDetectable> FindTargets()
    {
        _found.Clear();
        DetectorExtensions.Detect(Transform.Position, _shape.Reach, [], Players, _found);
        _found.RemoveAll(target => !Covers(AggroAggressor.PlaceOf(target.GameObject.Transform, Transform.Position)));
        return _found;
    }

    private void Follow()
    {
        if (_striker.Exists() && Filled < 1)
        {
            Transform.Position = _striker.Position + _striker.Forward * _shape.Ahead + new Vector3(0, Lift, 0);
            Transform.Rotation = _striker.Rotation * Angles.About(Vector3.UnitY, _angle);
        }
        _sector.Radius = _shape.Reach * float.Lerp(GrowsFrom, 1, Filled);
        if (IsShown)
            LookForWalls();
    }

    private void LookForWalls()
    {
        if (_shape.IsLane)
        {
            _lane.Length = MeasureReach(Transform.Forward);
            return;
        }
        (_view.ViewRadius, _view.ViewAngle) = (_shape.Reach, _shape.Angle);
        _view.FindOutline(_outline);
        _sector.Reach.Clear();
        foreach (var cast in _outline)
            _sector.Reach.Add((cast.Angle - _outline[0].Angle - _shape.Angle / 2, cast.Distance));
    }

    private bool IsPainted(Vector3 place) =>
        _shape.IsLane
            ? place.Z <= _lane.Length
            : place.Length() <= _sector.ReachAt(MathF.Atan2(place.X, place.Z) * 180 / MathF.PI);

    /// <returns>The distance in this direction to the nearest obstacle.</returns>
    private float MeasureReach(Vector3 way)
    {
        var from = Transform.Position + new Vector3(0, ChestHeight, 0);
        return Game.Current.Physics.Ray(from, way, _shape.Reach, Obstacles)?.Distance ?? _shape.Reach;
    }

    private IEnumerator<Wait> Fade()
    {
        Mark.Color = Color.Clear;
        var fill = _glare > 0 ? Glare : _paint.Fill;
        for (var left = 1f; left > 0; left -= Time.Delta / SecondsToFade)
        {
            Mark.FilledColor = fill.WithAlpha(fill.A * left);
            Mark.RimColor = Rim.WithAlpha(left);
            yield return Wait.Frame;
        }
        Pools.TryReturn(Pool, GameObject);
    }

    private readonly record struct Paint(Color Ground, Color Fill)
    {
        public Paint(uint ground, uint fill)
            : this(Color.Hex(ground).WithAlpha(.5f), Color.Hex(fill).WithAlpha(.74f)) { }
    }
}
