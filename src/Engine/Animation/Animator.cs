namespace Engine;

/// <summary>
/// Runs an animation state machine. The machine and its events need no window; a pose is worked out only when
/// somebody asks for it.
/// </summary>
public sealed class Animator : Component
{
    private static readonly PerGame<LiveList<Animator>> Live = new(() => new());
    private static readonly PerGame<HashSet<string>> Reported = new(() => []);

    private readonly DrivenPose _driven = new();
    private readonly PoseMixer _mixer = new();
    private AnimatorController? _controller;
    private Rig? _rig;
    private List<MeshRenderer>? _renderers;
    private float[] _values = [];
    private LayerPlayer[] _layers = [];
    private Matrix4x4[]? _joints;
    private ObjectCurves? _curves;
    private BoneFollowers? _bones;
    private float _speed = 1;
    private float _firstSpeed = 1;
    private int _life;
    private bool _isCreated;
    private bool _isPaused;
    private bool _isPoseStale = true;
    private bool _areJointsStale = true;
    private bool _hasMoved;

    /// <summary>Raised for every clip event, with its name and argument. For tests and relays.</summary>
    public event Action<string, object?>? Raised;

    public event Action<AnimState>? Entered;

    /// <summary>Raised once for every state that was entered, but not when the object is destroyed.</summary>
    public event Action<AnimState>? Left;

    /// <summary>Changes the finished pose, for example to turn the head to the player.</summary>
    public event Action<Pose>? Posing;

    /// <summary>
    /// Another controller keeps the values, and the states and phases that it also has: taking a weapon in hand does
    /// not break the step.
    /// </summary>
    [Authored]
    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (value != _controller)
                Use(value);
        }
    }

    /// <summary>
    /// 0 stops the animator altogether: no events, no transitions, no fading; parameters and triggers wait.
    /// </summary>
    [Authored]
    public float Speed
    {
        get => _speed;
        set
        {
            _speed = value;
            if (!_isCreated)
                _firstSpeed = value;
        }
    }

    [Authored]
    public Rig? Rig
    {
        get => _rig;
        set
        {
            _rig = value;
            Touch();
        }
    }

    /// <summary>Runs on real time, also while the game is paused.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Switching the object off normally takes the animator back to its beginning (pools, panels).</summary>
    public bool KeepState { get; set; }

    /// <summary>
    /// The clips' travel moves the object, unless an <see cref="IRootMotion"/> beside the animator takes it.
    /// </summary>
    public bool RootMotion { get; set; }

    public AnimatorCulling Culling { get; set; }

    /// <summary>
    /// True if a camera saw something on or below its object in the last frame. Without a window everything counts as
    /// seen.
    /// </summary>
    public bool IsSeen
    {
        get
        {
            _renderers ??= GameObject.GetAllInChildren<MeshRenderer>(inactive: true);
            foreach (var renderer in _renderers)
                if (renderer.Exists() && renderer.IsSeen)
                    return true;
            return _renderers.Count == 0;
        }
    }

    /// <summary>This frame's root motion in the world.</summary>
    public Vector3 DeltaPosition { get; private set; }

    public Quaternion DeltaRotation { get; private set; } = Quaternion.Identity;

    /// <summary>True while a timeline holds the animator. Its own machine stands still meanwhile.</summary>
    public bool IsDriven => _driven.Driver != null;

    /// <summary>The parameters that the controller knows.</summary>
    public IReadOnlyList<AnimParameter> Parameters => _controller?.Values ?? [];

    /// <summary>
    /// The current state of the base layer; it counts from the moment it is entered, also while it still fades in.
    /// </summary>
    public string? State => _layers.Length == 0 ? null : StateOf(0);

    /// <summary>The finished pose of this moment.</summary>
    public Pose Pose
    {
        get
        {
            if (_isPoseStale)
            {
                _isPoseStale = false;
                _mixer.Mix(_layers, _driven);
                Posing?.Invoke(_mixer.Pose);
            }
            return _mixer.Pose;
        }
    }

    /// <summary>Joint matrices in the model's own space (right hand at -x), for the renderer.</summary>
    public ReadOnlySpan<Matrix4x4> Joints
    {
        get
        {
            if (_areJointsStale)
            {
                var rig = Rig ?? throw new InvalidOperationException($"{this} has no rig.");
                rig.Eval(Pose, _joints ??= new Matrix4x4[(int)J.Count]);
                _areJointsStale = false;
            }
            return _joints;
        }
    }

    /// <summary>Grows with every change of a parameter.</summary>
    internal int Changes { get; private set; }

    internal bool IsAdvancing { get; private set; }

    internal static void UpdateAll(Game game) =>
        Live.Value.Run(game, static component => ((Animator)component).Advance());

    /// <summary>
    /// A declared parameter that the controller lacks is ignored, so code for all enemies needs no tests. An unknown
    /// name written as text is reported.
    /// </summary>
    public void Set(NameId parameter, float value)
    {
        var index = IndexOf(parameter);
        if (index < 0 || _values[index] == value)
            return;

        _values[index] = value;
        Changes++;
    }

    public void Set(NameId parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Fire(NameId trigger) => Set(trigger, 1);

    public void Unfire(NameId trigger) => Set(trigger, 0);

    public void UnfireAll()
    {
        for (var i = 0; i < _values.Length; i++)
            if (_controller!.Values[i] is AnimTrigger)
                _values[i] = 0;
    }

    public float Get(NameId parameter)
    {
        var index = IndexOf(parameter);
        return index < 0 ? 0 : _values[index];
    }

    public bool Is(NameId parameter) => Get(parameter) > .5f;

    public string? StateOf(int layer) => _layers[layer].Current?.State.Name;

    public bool IsFading(int layer = 0) => _layers[layer].Playing.Count > 1;

    /// <summary>The part of the current turn that is over, 0 to 1.</summary>
    public float PhaseOf(int layer = 0) => (float)Math.Clamp(_layers[layer].Current?.Phase ?? 0, 0, 1);

    /// <summary>Seconds of one turn of the current state at normal speed.</summary>
    public float LengthOf(int layer = 0) => _layers[layer].Current?.Length ?? 0;

    public float GetWeight(int layer) => _layers[layer].Weight;

    /// <summary>A layer of weight 0 shows nothing and raises no events.</summary>
    public void SetWeight(int layer, float weight)
    {
        if (_layers[layer].Weight == weight)
            return;

        _layers[layer].Weight = weight;
        Touch();
    }

    public bool Has(NameId state) => Find(state, -1).State != null;

    /// <summary>
    /// Goes to a state ("Stunned", "Combat.Swing" or its number) at once, also to the one that plays already. It counts
    /// as current from now on; the fade is only seen.
    /// </summary>
    /// <param name="fade">In seconds.</param>
    /// <param name="fadePart">The fade as part of the new state's length.</param>
    /// <param name="from">Where in the clip to begin, 0 to 1.</param>
    /// <param name="layer">The only layer in which it looks; -1 looks in all layers.</param>
    public void Play(NameId state, float fade = 0, float fadePart = 0, float from = 0, int layer = -1)
    {
        var (player, target) = Find(state, layer);
        if (target != null)
            player!.Switch(target, new(fade, fadePart), from);
        else
            ReportOnce($"{GameObject.Path}/{state}", new KeyNotFoundException($"The animator has no state '{state}'."));
    }

    /// <summary>Goes back to the default states and values, as after creation.</summary>
    public void Rebind()
    {
        Clear(tell: true);
        if (IsActive)
            Begin();
    }

    /// <summary>Lets <see cref="Posing"/> change the pose once more, even if no clip moves.</summary>
    public void Repose() => Touch();

    /// <summary>
    /// A scene object that follows a joint, made when first asked for: the place for tools, hit boxes and effects.
    /// </summary>
    public Transform Bone(J joint) => (_bones ??= new(this)).Get(joint);

    protected override void OnCreate() => _isCreated = true;

    protected override void OnEnable()
    {
        if (_isPaused && _life != GameObject.Lives && !KeepState)
            Clear(tell: true);
        _isPaused = false;
        _renderers = null;
        _life = GameObject.Lives;
        Live.Value.Add(this);
        Begin();
    }

    protected override void OnDisable()
    {
        Live.Value.Remove(this);

        // Switched off by itself the component only pauses; with its object it goes back to its beginning.
        _isPaused = !Enabled;
        if (!_isPaused && !KeepState)
            Clear(tell: !GameObject.IsDestroyed);
    }

    internal ref float ValueAt(int index) => ref _values[index];

    internal bool IsPlaying(LayerPlayer layer) =>
        IsActive && !GameObject.IsDestroyed && Array.IndexOf(_layers, layer) >= 0;

    /// <summary>Marks the pose as outdated.</summary>
    internal void Touch() => _isPoseStale = _areJointsStale = _hasMoved = true;

    internal void TellEntered(AnimState state)
    {
        Entered?.Invoke(state);
        if (state.Enter != null)
            Call(state.Enter);
    }

    internal void TellLeft(AnimState state)
    {
        Left?.Invoke(state);
        if (state.Exit != null)
            Call(state.Exit);
    }

    internal void Call(Action<Animator> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, this);
        }
    }

    internal void Raise(string call, object? argument)
    {
        Raised?.Invoke(call, argument);
        if (!Messages.Send(GameObject, call, argument) && Raised == null)
            ReportOnce(
                $"{GameObject.Path}.{call}",
                new MissingMethodException($"Animation event '{call}': no component beside the animator has it.")
            );
    }

    /// <summary>Adds the way of the base layer's clips up to that phase to this frame's root motion.</summary>
    internal void Travel(PlayingState playing, double phase)
    {
        if (playing.State.Motion is not { } motion)
            return;

        for (var i = 0; i < motion.Clips.Length; i++)
        {
            var clip = motion.Clips[i];
            var weight = playing.Weights[i];
            if (!clip.HasTravel || weight <= 0)
                continue;

            var (start, startYaw) = clip.TravelAt(playing.Phase);
            var (end, endYaw) = clip.TravelAt(phase);
            var step = Vector3.Transform(end - start, Yaw(-startYaw)) * weight;
            DeltaPosition += Vector3.Transform(step, Transform.Rotation * DeltaRotation);
            DeltaRotation *= Yaw((endYaw - startYaw) * weight);
        }
    }

    internal void Drive(object driver, Clip? under, double underPhase, Clip clip, double phase, float mix)
    {
        _driven.Show(driver, under, underPhase, clip, phase, mix);
        Touch();
        (_curves ??= new(GameObject)).Apply(under, underPhase, clip, phase, mix);
    }

    internal void Release(object driver)
    {
        if (_driven.Driver != driver)
            return;

        _driven.Release();
        Touch();
    }

    /// <summary>Puts the body where a timeline wants it.</summary>
    internal void Place(Vector3 position, Quaternion rotation)
    {
        DeltaPosition = position - Transform.Position;
        DeltaRotation = Quaternion.Normalize(Quaternion.Conjugate(Transform.Rotation) * rotation);
        if (TellMover())
            return;

        Transform.Position = position;
        Transform.Rotation = rotation;
    }

    private static Quaternion Yaw(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));

    private void Advance()
    {
        DeltaPosition = default;
        DeltaRotation = Quaternion.Identity;
        var isShown = Culling == AnimatorCulling.Always || IsSeen;
        if (!IsDriven && (isShown || Culling != AnimatorCulling.Completely) && !AdvanceMachine())
            return;

        if (!isShown)
            return;

        if (!IsDriven && _hasMoved && _controller is { MovesObjects: true })
            (_curves ??= new(GameObject)).Apply(_layers);
        _hasMoved = false;
        _bones?.Place();
    }

    /// <returns>False when the animator was switched off or got another machine on the way.</returns>
    private bool AdvanceMachine()
    {
        // Without a machine to go back to, the last picture of a timeline stays.
        if (_layers.Length == 0)
            return true;

        if (_driven.FadeOut(Time.Delta))
            Touch();

        double seconds = Unscaled ? Time.RealDelta : Time.Delta;
        if (seconds <= 0 || _speed <= 0)
            return true;

        if (!RunLayers(seconds))
            return false;

        if (!TellMover() && RootMotion)
        {
            Transform.Position += DeltaPosition;
            Transform.Rotation *= DeltaRotation;
        }
        return true;
    }

    private bool RunLayers(double seconds)
    {
        IsAdvancing = true;
        try
        {
            var layers = _layers;
            foreach (var layer in layers)
                if (!layer.Run(seconds) || _layers != layers || !IsActive)
                    return false;
            return true;
        }
        finally
        {
            IsAdvancing = false;
        }
    }

    private bool TellMover()
    {
        if (GameObject.Get<IRootMotion>() is not { } mover)
            return false;

        if (mover is not Component { Enabled: false })
            mover.OnRootMotion(this);
        return true;
    }

    private void Begin()
    {
        foreach (var layer in _layers)
            layer.Begin();
    }

    private void Clear(bool tell)
    {
        _speed = _firstSpeed;
        _driven.Forget();
        Changes++;
        for (var i = 0; i < _values.Length; i++)
            _values[i] = _controller!.Values[i].First;
        foreach (var layer in _layers)
            layer.Clear(tell);
        Touch();
        _curves?.Reset();
    }

    private void Use(AnimatorController? next)
    {
        var (before, values, layers) = (_controller, _values, _layers);
        _controller = next;
        _values = next == null ? [] : [.. next.Values.Select(value => value.First)];
        _layers = next == null ? [] : [.. next.All.Select((layer, i) => new LayerPlayer(this, layer, i))];
        _curves?.Reset();
        _curves = null;
        Changes++;
        Touch();

        if (before != null && next != null)
            TakeOver(before, values, layers);
        if (_isCreated && IsActive)
            Begin();
    }

    private void TakeOver(AnimatorController before, float[] values, LayerPlayer[] layers)
    {
        for (var i = 0; i < _values.Length; i++)
            if (before.IndexOf(_controller!.Values[i].Id) is >= 0 and var index)
                _values[i] = values[index];
        for (var i = 0; i < Math.Min(layers.Length, _layers.Length); i++)
            _layers[i].Continue(layers[i]);
    }

    private (LayerPlayer? Layer, AnimState? State) Find(NameId name, int layer)
    {
        for (var i = 0; i < _layers.Length; i++)
            if (layer < 0 || layer == i)
                foreach (var state in _layers[i].Layer.States)
                    if (state.Id == name.Value || state.FullId == name.Value)
                        return (_layers[i], state);
        return default;
    }

    private int IndexOf(NameId parameter)
    {
        if (_controller == null)
            return -1;

        var index = _controller.IndexOf(parameter.Value);
        if (index < 0 && parameter.Text != null)
            ReportOnce(
                $"{GameObject.Path}?{parameter.Text}",
                new KeyNotFoundException($"The animator has no parameter '{parameter.Text}'.")
            );
        return index;
    }

    private void ReportOnce(string key, Exception error)
    {
        if (Reported.Value.Add(key))
            Game.Current.Report(error, this);
    }
}
