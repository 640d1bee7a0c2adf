using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Mining;

/// <summary>
/// One piece of ore. It leaps out of its rock, flies on a curve to a backpack and stays there. If the backpack is full,
/// it falls down beside it and can be picked up later.
/// </summary>
public sealed class ResourceFlying : Component, IOrePiece
{
    public enum State
    {
        Idle,
        Fly,
        Free,
        Stopped,
    }

    /// <summary>
    /// The glow of a piece, half as strong as in the rock: the backpack is full of pieces, and would dazzle.
    /// </summary>
    internal const float Glow = .5f;

    private const float MostExtraDelay = .5f;
    private const float DistanceWhenSetFree = 3;
    private const int PiecesPerShown = 8;

    /// <summary>Turns a second.</summary>
    private const float Tumbling = 1.4f;

    private static readonly PerGame<Action?> AnySetOut = new();

    private SellableResource _settings = null!;
    private IResourceFlyingTarget? _target;
    private Vector3 _initialScale = Vector3.One;
    private Vector3 _start;
    private Vector3 _control;
    private Vector3 _placeInTarget;
    private Vector3 _tumbleAxis;
    private float _progress;
    private Routine? _delay;

    // Disabled pieces cost no time: hundreds of them are in the backpack.
    public ResourceFlying() => Enabled = false;

    public required FlySettings Settings { get; init; }
    public required MeshRenderer MeshRenderer { get; init; }

    /// <summary>The collider, which is on only while the piece lies about.</summary>
    public required Collider Collider { get; init; }

    /// <inheritdoc cref="Collider"/>
    public required Rigidbody Body { get; init; }

    public Trail? Trail { get; set; }

    /// <summary>Seconds before a piece that is picked up flies off. Up to half a second is added.</summary>
    public float PickupDelay { get; set; }

    /// <summary>Raised when any piece flies off to a backpack.</summary>
    public static event Action OnFallToBackpack
    {
        add => AnySetOut.Value += value;
        remove => AnySetOut.Value -= value;
    }

    /// <summary>Raised when the piece has become part of its target's load.</summary>
    public event Action<ResourceFlying>? TargetReached;

    public SellableResource ResourceSettings => _settings;

    public ConfigAsset Kind => _settings;

    public string Icon => _settings.Icon;

    [Runtime]
    public int Price { get; set; }

    [Runtime]
    public int DifficultyOnPicked { get; set; }

    [Runtime]
    public int FlyIndex { get; private set; }

    [Runtime]
    public State CurrentState { get; private set; }

    public bool IsInFly => CurrentState == State.Fly;

    [Runtime]
    public bool IsShown
    {
        get => MeshRenderer.Enabled;
        set => MeshRenderer.Enabled = value;
    }

    /// <summary>Sets the kind and the colour of the piece.</summary>
    public void Initialize(SellableResource settings, Color color)
    {
        _settings = settings;
        CurrentState = State.Idle;
        Transform.LocalScale = Vector3.One;
        IsShown = true;
        MeshRenderer.Model = settings.OreMesh;
        MeshRenderer.Tint = color;
        MeshRenderer.Glow = Glow;
        if (Trail is not null)
            Trail.Color = color.WithAlpha(.5f);
        var isAnimated = settings is RockSettings { AnimateColor: true };
        if (Get<AnimatedOre>() is { } animation)
            animation.Enabled = isAnimated;
        else if (isAnimated)
            GameObject.Add(new AnimatedOre { MeshRenderer = MeshRenderer });
    }

    /// <summary>Sends the piece out of a rock at once, for the present price.</summary>
    public void SendOff(IResourceFlyingTarget target)
    {
        FixPrice();
        SetupTarget(target, explicitDelay: 0, showAll: true);
    }

    public void PickUp(IResourceFlyingTarget target)
    {
        FixPrice();
        SetupTarget(target, showAll: true);
    }

    public void SetupTarget(IResourceFlyingTarget target, bool showAll) =>
        SetupTarget(target, Dice.Range(PickupDelay, PickupDelay + MostExtraDelay), showAll);

    /// <param name="showAll">True to show the flight; otherwise only every eighth piece is seen.</param>
    public void SetupTarget(IResourceFlyingTarget target, float explicitDelay, bool showAll)
    {
        StopWaiting();
        _target = target;
        target.Enqueue(this);
        if (explicitDelay > 0)
            SetupFlyLater(explicitDelay, showAll);
        else
            SetupFly(showAll);
    }

    /// <summary>Ends the flight in the next frame.</summary>
    public void CompleteFlight() => _progress = 1;

    /// <summary>Ends the flight at once.</summary>
    public void Arrive()
    {
        CompleteFlight();
        OnFrame();
    }

    public void Stop()
    {
        Dispose();
        CurrentState = State.Stopped;
    }

    /// <summary>Gives the piece back to its pool. Calling it twice does no harm.</summary>
    public void Dispose()
    {
        StopWaiting();
        if (IsInFly)
            _target?.RemoveSpecificOre(this);
        _target = null;
        CurrentState = State.Idle;
        Enabled = false;
        Trail?.Enabled = false;
        TogglePhysics(false);
        Pools.TryReturn(_settings.PoolData, this);
    }

    public void SetFree()
    {
        Transform.SetParent(null);
        CurrentState = State.Free;
        Enabled = false;
        if (_target is { } target)
            Transform.Position +=
                (Transform.Position - target.HolderPoint.Position).Flat().Normalized() * DistanceWhenSetFree;
        TogglePhysics(true);
    }

    public void AddExplosionForce(float force, Vector3 position, float range)
    {
        TogglePhysics(true);
        Body.Explosion(force, position, range);
    }

    protected override void OnFrame()
    {
        if (CurrentState != State.Fly || _target == null)
            return;

        _progress += Time.Delta / Settings.Duration;
        var part = Math.Min(_progress, 1);
        // The end moves with the player who carries the backpack.
        var end = _target.HolderPoint.ToWorldPoint(_placeInTarget);
        Transform.Position = Vectors.CubicBezier(_start, _control, end, Settings.PositionCurve.At(part));
        Transform.Rotation =
            Quaternion.CreateFromAxisAngle(_tumbleAxis, Tumbling * MathF.Tau * Time.Delta) * Transform.Rotation;
        var grown = Math.Clamp(Settings.ScaleCurve.At(part), 0, 1);
        Transform.LocalScale = Vector3.Lerp(_initialScale, _target.OreScale, grown);
        if (_progress >= 1)
            OnTargetReached(_target);
    }

    private void FixPrice() => (Price, DifficultyOnPicked) = (_settings.Price, HardModeController.Level);

    /// <summary>
    /// Starts the flight later. This is a method of its own because memory for the lambda's values is taken as soon as
    /// a method begins, and most pieces need none.
    /// </summary>
    private void SetupFlyLater(float delay, bool showAll) => _delay = Later(delay, () => SetupFly(showAll));

    /// <summary>Frees the place that was kept for the piece.</summary>
    private void StopWaiting()
    {
        if (_delay is null)
            return;
        _delay.Stop();
        _delay = null;
        _target?.Dequeue(this);
    }

    private void SetupFly(bool showAll)
    {
        _delay = null;
        if (_target is not { } target)
            return;
        target.Dequeue(this);
        if (CurrentState is State.Fly or State.Stopped)
            return;
        if (target is Component component && !component.Exists())
        {
            Stop();
            return;
        }

        SpaceForDroppedRocks.Instance?.PlaceResource(this);
        AnySetOut.Value?.Invoke();
        TogglePhysics(false);
        _initialScale = Transform.LocalScale;
        FlyIndex = target.TotalFlyingResources;
        _placeInTarget = target.GetLocalPositionForItemByIndex(FlyIndex);
        target.OnFlySetup(this);
        Enabled = true;
        _progress = 0;
        if (!showAll && FlyIndex % PiecesPerShown != 0)
        {
            IsShown = false;
            Transform.Position = target.HolderPoint.ToWorldPoint(_placeInTarget);
            OnTargetReached(target);
            return;
        }

        _start = Transform.Position;
        _control = _start + Settings.RandomControlPointOffset;
        _tumbleAxis = Dice.Direction;
        CurrentState = State.Fly;
        IsShown = true;
        if (Trail is not null)
            Trail.Enabled = true;
    }

    private void OnTargetReached(IResourceFlyingTarget target)
    {
        CurrentState = State.Idle;
        Enabled = false;
        if (Trail is not null)
            Trail.Enabled = false;
        if (target.IsOverTheLimit)
        {
            target.RemoveSpecificOre(this);
            FallDown();
            return;
        }

        Transform.LocalScale = target.OreScale;
        target.OnFlyCompleted(this);
        if (target is not Component taker || !taker.IsOfFellow)
            RockSounds.Instance?.Collect(_settings);
        TargetReached?.Invoke(this);
    }

    private void FallDown()
    {
        IsShown = true;
        FlyIndex = 0;
        Transform.LocalScale = _initialScale;
        TogglePhysics(true);
    }

    private void TogglePhysics(bool active)
    {
        Collider.Enabled = active;
        Body.Enabled = active;
    }
}
