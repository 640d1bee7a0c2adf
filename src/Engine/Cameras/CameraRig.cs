namespace Engine;

/// <summary>
/// Chooses and blends the virtual cameras and moves the camera beside it. It runs after the animators and before all
/// other late calls, so marks on the screen stand still.
/// </summary>
[Order(CameraRig.Turn)]
public sealed class CameraRig : Component
{
    /// <summary>The order of the rig. Whatever cameras follow must have a lower one.</summary>
    public const int Turn = -1000;

    /// <summary>
    /// A blend that would turn further than this (cosine) shows nothing but walls, so it becomes a cut.
    /// </summary>
    private const float FurthestTurn = -.2f;

    /// <summary>
    /// A blend that would fly further than this, to another place of the world, shows nothing useful, so it becomes a
    /// cut, too.
    /// </summary>
    private const float FurthestWay = 150;

    private static readonly PerGame<CameraRig?> Latest = new();

    private readonly ShotList _shots = new();
    private readonly CameraShake _shake = new();
    private (object? Owner, VirtualCamera? Camera, float Blend, TimelinePlayer? Timeline) _taken;
    private VirtualCamera? _solo;
    private Camera? _camera;
    private bool _isCut;

    /// <summary>The new camera; raised when the change begins.</summary>
    public event Action<VirtualCamera>? Changed;

    public static CameraRig? Main => Latest.Value.OrNull();

    /// <summary>Seconds of the way from one camera to the next.</summary>
    public float Blend { get; set; } = 1;

    /// <summary>Cameras follow and blend on real time, also while the game is paused.</summary>
    public bool Unscaled { get; set; }

    /// <summary>The chosen camera, also while the picture is still on its way to it.</summary>
    public VirtualCamera? Live => _shots.Live;

    public bool IsBlending => _shots.IsBlending;

    /// <summary>The timeline whose shot is shown; null while priorities decide.</summary>
    public TimelinePlayer? Timeline => _taken.Timeline.OrNull();

    /// <summary>The picture before shakes.</summary>
    public View View { get; private set; }

    /// <summary>Degrees added to the angle of view of whatever is shown: below 0 the picture comes nearer.</summary>
    [Runtime]
    public float Widening { get; set; }

    /// <summary>The strength of all running shakes together.</summary>
    public float ShakeNow => _shake.Strength;

    /// <summary>
    /// If set, only this camera is shown, whatever the priorities and timelines say. It cuts in and out.
    /// </summary>
    [Runtime]
    public VirtualCamera? Solo
    {
        get => _solo;
        set
        {
            _isCut |= _solo != value;
            _solo = value;
        }
    }

    /// <summary>Shakes add up; each fades out evenly.</summary>
    /// <param name="strength">Measured in the picture: 1 is a footstep of something big, 5 an explosion.</param>
    /// <param name="unscaled">True if it lasts as long in slow motion.</param>
    public void Shake(float strength, float seconds, bool unscaled = false) => _shake.Add(strength, seconds, unscaled);

    public void StopShake() => _shake.Clear();

    /// <summary>For use after a teleport: no camera lags behind from the old place, and no blend leads there.</summary>
    public void Settle()
    {
        _isCut = true;
        foreach (var camera in VirtualCamera.Competing.Value)
            camera.Settle();
    }

    protected override void OnCreate()
    {
        Latest.Value = this;
        _camera = Get<Camera>();
    }

    protected override void OnLateFrame()
    {
        if (Choose(out var blend) is not { } chosen)
            return;

        var seconds = Unscaled ? Time.RealDelta : Time.Delta;
        var aspect = Camera.UsualAspect;
        if (_camera is not null)
            aspect = _camera.Aspect = _camera.PictureAspect;
        if (chosen != Live || _isCut)
            Go(chosen, blend, seconds, aspect);
        View = _shots.See(seconds, aspect);

        var shake = _shake.Strength + View.Unrest;
        _shake.Advance();
        Show(shake > 0 ? CameraShake.Apply(View, shake) : View);
    }

    /// <summary>A timeline's shot overrules priorities.</summary>
    internal void Take(object owner, VirtualCamera camera, float blend, TimelinePlayer timeline) =>
        _taken = (owner, camera, blend, timeline);

    internal void Release(object owner)
    {
        if (_taken.Owner == owner)
            _taken = default;
    }

    private VirtualCamera? Choose(out float? blend)
    {
        blend = null;
        if (_solo.Exists())
            return _solo;

        if (_taken.Camera.Exists())
        {
            blend = _taken.Blend;
            return _taken.Camera;
        }

        VirtualCamera? best = null;
        // A camera that is destroyed in this frame may never have seen anything.
        foreach (var camera in VirtualCamera.Competing.Value)
            if (camera.Exists() && (best is null || camera.Priority >= best.Priority))
                best = camera;
        return best;
    }

    private void Go(VirtualCamera chosen, float? blend, float seconds, float aspect)
    {
        var isNew = chosen != Live;
        var isCut = _isCut || Live is not null && !CanFlyTo(chosen.See(seconds, aspect));
        _shots.Go(chosen, isCut ? 0 : blend ?? chosen.Blend ?? Blend);
        _isCut = false;
        if (isNew)
            Changed?.Invoke(chosen);
    }

    private bool CanFlyTo(in View end) =>
        Vector3.Dot(View.Forward, end.Forward) >= FurthestTurn && Vector3.Distance(View.At, end.At) <= FurthestWay;

    private void Show(in View view)
    {
        Transform.Position = view.At;
        Transform.Rotation = view.Turn;
        if (_camera is not null)
            (_camera.Fov, _camera.Near, _camera.Far) = (view.Fov + Widening, view.Near, view.Far);
    }
}
