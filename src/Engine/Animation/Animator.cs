namespace Engine;

/// <summary>Gets the animator's movement of the frame instead of its own transform.</summary>
public interface IRootMotion
{
    void OnRootMotion(Animator animator);
}

/// <summary>Runs an animation state machine. The machine and its events need no window; poses are worked out only when somebody asks for them.</summary>
public sealed class Animator : Component
{
    /// <summary>What is due within a tenth of a millisecond belongs to this frame, so that frames of 0.02 s reach 0.3 s in 15 steps.</summary>
    const double Soon = 1e-4;

    internal sealed class Playing
    {
        public AnimState State = null!;
        public double Phase;
        public bool Ended;
        public int Born;
        public float Fade,
            Faded;
        public float[] Weights = new float[1];
        public Clip? Main;
        public float Length;
        public int Event,
            Mark;
        public float Share => Fade <= 0 ? 1 : E.IO(Math.Min(1, Faded / Fade));
    }

    /// <summary>One layer at work. The last entry is the state; those before it are fading out under it.</summary>
    internal sealed class Lane(AnimLayer layer)
    {
        public readonly AnimLayer Layer = layer;
        public float Weight = layer.Weight;
        public readonly List<Playing> Stack = new(4);
        readonly Stack<Playing> _spare = new(4);
        public Playing? Top => Stack.Count > 0 ? Stack[^1] : null;

        public Playing Push()
        {
            if (Stack.Count == 4)
                Drop(0);
            var p = _spare.Count > 0 ? _spare.Pop() : new Playing();
            Stack.Add(p);
            return p;
        }

        public void Drop(int i)
        {
            _spare.Push(Stack[i]);
            Stack.RemoveAt(i);
        }
    }

    AnimatorController? _controller;
    float[] _values = [];
    Lane[] _lanes = [];
    float _speed = 1,
        _firstSpeed = 1;
    bool _created,
        _inside,
        _atEnd,
        _paused;
    int _changes,
        _life,
        _switches;
    static readonly PerGame<LiveList<Animator>> Live = new(() => new());
    static readonly PerGame<HashSet<string>> Missing = new(() => []);

    [Authored]
    public AnimatorController? Controller
    {
        get => _controller;
        set => Use(value);
    }

    /// <summary>0 stops the animator altogether: no events, no transitions, no fading; parameters and triggers wait.</summary>
    [Authored]
    public float Speed
    {
        get => _speed;
        set
        {
            _speed = value;
            if (!_created)
                _firstSpeed = value;
        }
    }

    /// <summary>Runs on real time, also while the game is paused.</summary>
    public bool Unscaled;

    /// <summary>Switching the object off normally takes the animator back to its beginning (pools, panels).</summary>
    public bool KeepState;
    public bool RootMotion;
    public Rig? Rig;

    /// <summary>Every clip event, for tests and relays: name and argument.</summary>
    public event Action<string, object?>? Raised;
    public event Action<AnimState>? Entered,
        Left;

    /// <summary>Changes the finished pose, for example to turn the head to the player.</summary>
    public event Action<Pose>? Posing;

    // ---- parameters, by declared field, name or number; a controller that lacks a declared one ignores it
    public void Set(NameId p, float value)
    {
        int i = Index(p);
        if (i >= 0 && _values[i] != value)
        {
            _values[i] = value;
            _changes++;
        }
    }

    public void Set(NameId p, bool value) => Set(p, value ? 1 : 0);

    public void Fire(NameId trigger) => Set(trigger, 1);

    public void Unfire(NameId trigger) => Set(trigger, 0);

    public float Get(NameId p)
    {
        int i = Index(p);
        return i < 0 ? 0 : _values[i];
    }

    public bool Is(NameId p) => Get(p) > .5f;

    public IReadOnlyList<AnimParameter> Parameters
    {
        get
        {
            _ = _controller?.All;
            return _controller?.Values ?? [];
        }
    }

    int Index(NameId p)
    {
        if (_controller == null)
            return -1;
        _ = _controller.All;
        int i = _controller.IndexOf(p.Value);
        if (i < 0 && p.Text != null && Missing.Value.Add($"{GameObject.Path}?{p.Text}"))
            Game.Current.Report(new KeyNotFoundException($"the animator has no parameter '{p.Text}'"), this);
        return i;
    }

    // ---- states
    public string? State => StateOf(0);

    public string? StateOf(int layer) => _lanes[layer].Top?.State.Name;

    public bool IsFading(int layer = 0) => _lanes[layer].Stack.Count > 1;

    /// <summary>0..1 through the current turn.</summary>
    public float PhaseOf(int layer = 0) => (float)Math.Clamp(_lanes[layer].Top?.Phase ?? 0, 0, 1);

    /// <summary>Seconds of one turn of the current state at normal speed.</summary>
    public float LengthOf(int layer = 0) => _lanes[layer].Top?.Length ?? 0;

    public void SetWeight(int layer, float weight)
    {
        if (_lanes[layer].Weight != weight)
        {
            _lanes[layer].Weight = weight;
            Touch();
        }
    }

    public float GetWeight(int layer) => _lanes[layer].Weight;

    public bool Has(NameId state) => Find(state, -1).to != null;

    /// <summary>Goes to a state ("Stunned", "Combat.Swing" or its number) at once, also to the one that plays already. It counts as current from now on; the fade, in seconds or as part of the new state's length, is only seen.</summary>
    public void Play(NameId state, float fade = 0, float fadePart = 0, float from = 0, int layer = -1)
    {
        var (lane, to) = Find(state, layer);
        if (lane == null || to == null)
        {
            if (Missing.Value.Add($"{GameObject.Path}/{state}"))
                Game.Current.Report(new KeyNotFoundException($"the animator has no state '{state}'"), this);
            return;
        }
        Switch(lane, to, fade, from, fadePart);
    }

    (Lane?, AnimState? to) Find(NameId state, int layer)
    {
        for (int i = 0; i < _lanes.Length; i++)
            if (layer < 0 || layer == i)
                foreach (var s in _lanes[i].Layer.States)
                    if (s.Id == state.Value || s.FullId == state.Value)
                        return (_lanes[i], s);
        return default;
    }

    /// <summary>Back to the default states and values, as after creation.</summary>
    public void Rebind()
    {
        Clear(true);
        if (IsActive)
            Begin();
    }

    // ---- life
    protected override void OnCreate() => _created = true;

    protected override void OnEnable()
    {
        if (_paused && _life != GameObject.Lives && !KeepState)
            Clear(true);
        _paused = false;
        _life = GameObject.Lives;
        Live.Value.Add(this);
        Begin();
    }

    protected override void OnDisable()
    {
        Live.Value.Remove(this);
        _paused = !Enabled; // switched off by itself, it only pauses
        if (!_paused && !KeepState)
            Clear(!GameObject.IsDestroyed);
    }

    void Begin()
    {
        foreach (var lane in _lanes)
            if (lane.Top == null)
                Switch(lane, lane.Layer.States[0], 0, 0);
    }

    void Clear(bool tell)
    {
        _speed = _firstSpeed;
        _driver = null;
        _changes++;
        for (int i = 0; i < _values.Length; i++)
            _values[i] = _controller!.Values[i].First;
        foreach (var lane in _lanes)
        {
            var last = lane.Top?.State;
            lane.Weight = lane.Layer.Weight;
            while (lane.Stack.Count > 0)
                lane.Drop(0);
            if (tell && last != null)
                Leave(last);
        }
        Touch();
        _curves?.Reset();
    }

    /// <summary>Another controller keeps the values, and the states and phases that it also has: taking a weapon in hand does not break the step.</summary>
    void Use(AnimatorController? next)
    {
        if (next == _controller)
            return;
        var old = _controller;
        var (values, lanes) = (_values, _lanes);
        _controller = next;
        _curves?.Reset();
        _curves = null;
        Touch();
        _changes++;
        _lanes = next == null ? [] : [.. next.All.Select(l => new Lane(l))];
        _values = next == null ? [] : [.. next.Values.Select(v => v.First)];
        if (old == null || next == null)
        {
            if (_created && IsActive)
                Begin();
            return;
        }
        for (int i = 0; i < _values.Length; i++)
            if (old.IndexOf(next.Values[i].Id) is >= 0 and var k)
                _values[i] = values[k];
        for (int i = 0; i < Math.Min(lanes.Length, _lanes.Length); i++)
        {
            _lanes[i].Weight = lanes[i].Weight;
            if (lanes[i].Top is not { } was)
                continue;
            if (_lanes[i].Layer.States.Find(s => s.Id == was.State.Id) is { } same)
            {
                var p = _lanes[i].Push();
                Enter(p, same, 0, was.Phase, was.Born);
                p.Ended = was.Ended;
            }
            else
                Leave(was.State);
        }
        if (IsActive)
            Begin();
    }

    void Switch(Lane lane, AnimState to, float fade, double from, float fadePart = 0)
    {
        int turn = ++_switches;
        var old = lane.Top?.State;
        if (fade <= 0 && fadePart <= 0)
            while (lane.Stack.Count > 0)
                lane.Drop(0);
        var p = lane.Push();
        Enter(p, to, old == null ? 0 : fade, from, _inside ? -1 : Time.Frame);
        if (fadePart > 0 && old != null)
            p.Fade = fadePart * p.Length;
        if (old != null)
            Leave(old);
        if (turn != _switches)
            return; // somebody went on to another state already
        Entered?.Invoke(to);
        if (to.Enter != null)
            Try(to.Enter);
    }

    void Leave(AnimState s)
    {
        Left?.Invoke(s);
        if (s.Exit != null)
            Try(s.Exit);
    }

    void Try(Action<Animator> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Game.Current.Report(e, this);
        }
    }

    void Enter(Playing p, AnimState s, float fade, double from, int born)
    {
        p.State = s;
        p.Phase = from;
        p.Fade = fade;
        p.Faded = 0;
        p.Ended = false;
        p.Born = born;
        p.Main = null;
        p.Event = p.Mark = 0;
        Touch();
        int n = s.Motion?.Clips.Length ?? 0;
        if (p.Weights.Length < n)
            p.Weights = new float[n];
        Weigh(p);
        while (p.Mark < s.Marks.Length && s.Marks[p.Mark] < from)
            p.Mark++;
    }

    void Weigh(Playing p)
    {
        if (p.State.Motion is not { } m)
        {
            p.Length = 0;
            return;
        }
        var clips = m.Clips;
        m.Weigh(this, p.Weights);
        var main = clips[0];
        float length = 0,
            best = -1;
        for (int i = 0; i < clips.Length; i++)
        {
            length += clips[i].Length * p.Weights[i];
            if (p.Weights[i] > best)
            {
                best = p.Weights[i];
                main = clips[i];
            }
        }
        p.Length = length;
        if (main == p.Main)
            return;
        p.Main = main;
        p.Event = 0;
        double now = p.Phase - 1e-9; // of a blend, the heaviest clip speaks
        while (p.Event < main.Events.Length && main.Events[p.Event].At < now * main.Length)
            p.Event++;
    }

    // ---- time
    internal static void UpdateAll(Game game) => Live.Value.Run(game, static c => ((Animator)c).Advance());

    void Advance()
    {
        double time = Unscaled ? Time.RealDelta : Time.Delta;
        DeltaPosition = default;
        DeltaRotation = Quaternion.Identity;
        if (_driver != null)
        {
            if (_bones != null)
                PlaceBones();
            return;
        }
        if (_letGo > 0)
        {
            _letGo = Math.Max(0, _letGo - Time.Delta / .2f);
            Touch();
        }
        if (time > 0 && _speed > 0 && _lanes.Length > 0)
        {
            _inside = true;
            var lanes = _lanes;
            try
            {
                for (int i = 0; i < lanes.Length; i++)
                    if (!Run(lanes[i], i, time) || _lanes != lanes || !IsActive)
                        return;
            }
            finally
            {
                _inside = false;
            }
            if (GameObject.Get<IRootMotion>() is { } mover)
            {
                if ((mover as Component)?.Enabled ?? true)
                    mover.OnRootMotion(this);
            }
            else if (RootMotion && DeltaPosition != default)
            {
                Transform.Position += DeltaPosition;
                Transform.Rotation *= DeltaRotation;
            }
        }
        if (_moved && _controller is { Moves: true })
            (_curves ??= new(GameObject)).Apply(_lanes);
        _moved = false;
        if (_bones != null)
            PlaceBones();
    }

    /// <summary>Time first, then decisions: what is due in this frame happens, in order and at its exact moment, before the parameters set in this frame are looked at.</summary>
    bool Run(Lane lane, int index, double seconds)
    {
        for (int i = 0; i < lane.Stack.Count - 1; i++) // what fades out moves on but raises nothing
        {
            var p = lane.Stack[i];
            double ph = p.Phase + seconds * Rate(p);
            p.Faded += (float)(seconds * _speed);
            Touch();
            p.Phase = p.Main?.Loop == true ? ph % 1 : Math.Min(1, ph);
        }
        if (lane.Top is not { } first)
            return true;
        double left = first.Born == Time.Frame ? 0 : seconds; // a state that began in this frame has no past in it
        for (int hops = 0; ; )
        {
            if (_speed <= 0)
                return true; // frozen by an event of this very frame
            var p = lane.Top!;
            Weigh(p);
            double rate = Rate(p);
            int changes = _changes;
            if (p.Length <= 0)
            {
                p.Ended = true;
                p.Phase = 1;
            }
            double next = 1;
            var what = 'e';
            if (p.Mark < p.State.Marks.Length && p.State.Marks[p.Mark] <= next)
            {
                next = p.State.Marks[p.Mark];
                what = 'm';
            }
            if (p.Event < (p.Main?.Events.Length ?? 0) && p.Main!.Events[p.Event].At / p.Main.Length <= next + 1e-9)
            {
                next = p.Main.Events[p.Event].At / p.Main.Length;
                what = 'v';
            }
            double due = p.Ended || rate <= 0 ? double.PositiveInfinity : Math.Max(0, (next - p.Phase) / rate);

            if (due > left + Soon)
            {
                Move(p, left, p.Ended ? 1 : p.Phase + left * rate, index);
                left = 0;
                if (!Decide(lane, false))
                    break;
                if (++hops > 16)
                {
                    Game.Current.Report(
                        new InvalidOperationException(
                            $"the states around '{lane.Top.State.Name}' hand over to each other without end"
                        ),
                        this
                    );
                    break;
                }
                continue;
            }
            Move(p, due, next, index);
            left -= due;
            if (what == 'v')
            {
                var e = p.Main!.Events[p.Event++];
                if (index == 0 || lane.Weight > 0)
                    Raise(e.Call, e.Argument);
                if (
                    _lanes.Length <= index
                    || _lanes[index] != lane
                    || !IsActive
                    || GameObject.IsDestroyed
                    || lane.Top == null
                )
                    return false;
                if (lane.Top == p && _changes != changes)
                    Decide(lane, false);
            }
            else if (what == 'm')
            {
                p.Mark++;
                Decide(lane, true);
            }
            else if (p.Main!.Loop)
            {
                p.Phase = 0;
                p.Event = p.Mark = 0;
                _atEnd = true;
                Decide(lane, true);
                _atEnd = false;
            }
            else
            {
                p.Ended = true;
                p.Phase = 1;
                Decide(lane, true);
            }
        }
        while (lane.Stack.Count > 1 && lane.Stack[1].Share >= 1)
            lane.Drop(0);
        if (lane.Top?.State.Frame is { } each)
            Try(each);
        return true;
    }

    double Rate(Playing p) =>
        p.Length <= 0
            ? 0
            : _speed
                * Math.Max(0, p.State.Rate * (p.State.SpeedIndex < 0 ? 1 : _values[p.State.SpeedIndex]))
                / p.Length;

    void Move(Playing p, double seconds, double to, int layer)
    {
        if (layer == 0 && p.State.Motion is { } m)
            for (int i = 0; i < m.Clips.Length; i++)
                if (m.Clips[i].HasTravel && p.Weights[i] > 0)
                {
                    var (a, yawA) = m.Clips[i].TravelAt(p.Phase);
                    var (b, yawB) = m.Clips[i].TravelAt(to);
                    var step =
                        Vector3.Transform(b - a, Quaternion.CreateFromAxisAngle(Vector3.UnitY, -yawA * MathF.PI / 180))
                        * p.Weights[i];
                    DeltaPosition += Vector3.Transform(step, Transform.Rotation * DeltaRotation);
                    DeltaRotation *= Quaternion.CreateFromAxisAngle(
                        Vector3.UnitY,
                        (yawB - yawA) * p.Weights[i] * MathF.PI / 180
                    );
                }
        if (to != p.Phase || p.Faded < p.Fade)
            Touch();
        p.Faded += (float)(seconds * _speed);
        p.Phase = to;
    }

    /// <summary>Takes the first way whose condition holds. Of the ways out of any state the first that holds wins and stays, so two flags that are both set do not fight.</summary>
    bool Decide(Lane lane, bool timedOnly)
    {
        var p = lane.Top!;
        return Take(lane.Layer.Any.Ways, true) || lane.Top == p && Take(p.State.Ways, false);
        bool Take(List<AnimState.Way> ways, bool any)
        {
            foreach (var w in ways)
            {
                if (timedOnly && !w.Timed || !Holds(w, p))
                    continue;
                bool pulled = false;
                for (int i = 0; i < w.Values.Length; i++)
                    if (w.When.Tests[i].Parameter is AnimTrigger)
                    {
                        _values[w.Values[i]] = 0;
                        pulled = true;
                    }
                if (!any || w.Target != p.State || w.ToSelf)
                {
                    Switch(lane, w.Target, w.Fade, 0);
                    return true;
                }
                if (!pulled)
                    return false;
            }
            return false;
        }
    }

    bool Holds(AnimState.Way w, Playing p)
    {
        for (int i = 0; i < w.Values.Length; i++)
        {
            ref var t = ref w.When.Tests[i];
            float v = w.Values[i] < 0 ? 0 : _values[w.Values[i]];
            if (
                !(
                    t.How switch
                    {
                        '>' => v > t.Value,
                        '<' => v < t.Value,
                        '=' => v == t.Value,
                        '!' => v != t.Value,
                        'e' => p.Ended || _atEnd,
                        'a' => p.Ended || _atEnd || p.Phase >= t.Value - 1e-6,
                        _ => true,
                    }
                )
            )
                return false;
        }
        return true;
    }

    internal void Raise(string call, object? argument)
    {
        Raised?.Invoke(call, argument);
        if (
            !Messages.Send(GameObject, call, argument)
            && Raised == null
            && Missing.Value.Add($"{GameObject.Path}.{call}")
        )
            Game.Current.Report(
                new MissingMethodException($"animation event '{call}': no component beside the animator has it"),
                this
            );
    }

    // ---- root motion of this frame, in the world
    public Vector3 DeltaPosition { get; private set; }
    public Quaternion DeltaRotation { get; private set; } = Quaternion.Identity;

    // ---- timelines: while one holds the animator, its own machine stands still
    object? _driver;
    (Clip? clip, double phase) _a,
        _b;
    float _mix,
        _letGo;
    public bool IsDriven => _driver != null;

    internal void Drive(object driver, Clip? under, double underPhase, Clip clip, double phase, float mix)
    {
        _driver = driver;
        (_a, _b, _mix, _letGo) = ((under, underPhase), (clip, phase), mix, 1);
        Touch();
        (_curves ??= new(GameObject)).Apply(under, underPhase, clip, phase, mix);
    }

    internal void Release(object driver)
    {
        if (_driver == driver)
        {
            _driver = null;
            Touch();
            if (_lanes.Length == 0)
                _letGo = 1;
        }
    }

    /// <summary>Puts the body where a timeline wants it.</summary>
    internal void Place(Vector3 position, Quaternion rotation)
    {
        DeltaPosition = position - Transform.Position;
        DeltaRotation = Quaternion.Normalize(Quaternion.Conjugate(Transform.Rotation) * rotation);
        if (GameObject.Get<IRootMotion>() is { } mover)
        {
            if ((mover as Component)?.Enabled ?? true)
                mover.OnRootMotion(this);
        }
        else
        {
            Transform.Position = position;
            Transform.Rotation = rotation;
        }
    }

    // ---- pose, on demand
    bool _stale = true,
        _moved;

    void Touch() => _stale = _moved = true;

    Pose? _pose,
        _layer,
        _one;
    Matrix4x4[]? _joints;
    ObjectCurves? _curves;
    Dictionary<J, Transform>? _bones;
    public Pose Pose
    {
        get
        {
            if (_stale || _pose == null)
                WorkOutPose();
            return _pose!;
        }
    }

    /// <summary>Joint matrices in the model's own space (right hand at -x), for the renderer.</summary>
    public ReadOnlySpan<Matrix4x4> Joints
    {
        get
        {
            bool fresh = _stale || _joints == null;
            var pose = Pose;
            if (fresh)
                (Rig ?? throw new InvalidOperationException($"{this} has no rig.")).Eval(
                    pose,
                    _joints ??= new Matrix4x4[(int)J.Count]
                );
            return _joints;
        }
    }

    void WorkOutPose()
    {
        _pose ??= new();
        _layer ??= new();
        _one ??= new();
        _pose.Clear();
        _stale = false;
        for (int i = 0; i < _lanes.Length; i++)
        {
            var lane = _lanes[i];
            float weight = i == 0 ? 1 : lane.Weight,
                present = 0;
            if (weight <= 0)
                continue;
            var into = i == 0 ? _pose : _layer;
            for (int k = 0; k < lane.Stack.Count; k++)
            {
                var p = lane.Stack[k];
                float share = k == 0 ? 1 : p.Share;
                if (p.State.Motion is not { } m)
                {
                    present -= present * share;
                    continue;
                }
                if (present == 0)
                    Sample(m, p, into);
                else
                {
                    Sample(m, p, _one);
                    into.Blend(_one, share);
                }
                present += (1 - present) * share;
            }
            if (i > 0 && present > 0)
                if (lane.Layer.Additive)
                    _pose.Add(_layer, weight * present);
                else
                    _pose.Blend(_layer, weight * present, lane.Layer.Mask);
        }
        if (_b.clip is { Posed: true } && _letGo > 0)
        {
            _b.clip.Sample(_b.phase, _layer);
            if (_mix < 1 && _a.clip is { Posed: true })
            {
                _a.clip.Sample(_a.phase, _one);
                _one.Blend(_layer, _mix);
                _layer.CopyFrom(_one);
            }
            _pose.Blend(_layer, E.IO(_letGo));
        }
        Posing?.Invoke(_pose);
    }

    Pose? _mixed;

    void Sample(Motion m, Playing p, Pose into)
    {
        double phase = Math.Clamp(p.Phase, 0, 1);
        if (m is Clip c)
        {
            c.Sample(phase, into);
            return;
        }
        float sum = 0;
        _mixed ??= new();
        for (int i = 0; i < m.Clips.Length; i++)
        {
            float w = p.Weights[i];
            if (w <= 0)
                continue;
            if (sum == 0)
                m.Clips[i].Sample(phase, into);
            else
            {
                m.Clips[i].Sample(phase, _mixed);
                into.Blend(_mixed, w / (sum + w));
            }
            sum += w;
        }
    }

    /// <summary>A scene object that follows a joint, made when first asked for: the place for tools, hit boxes and effects.</summary>
    public Transform Bone(J joint)
    {
        _bones ??= [];
        if (_bones.TryGetValue(joint, out var t))
            return t;
        var g = new GameObject(joint.ToString());
        GameObject.Add(g);
        _bones.Add(joint, g.Transform);
        PlaceBones();
        return g.Transform;
    }

    void PlaceBones()
    {
        var joints = Joints;
        foreach (var (j, t) in _bones!)
        {
            var m = joints[(int)j];
            var at = Vector3.Transform(Rig!.Pivots[(int)j], m);
            Matrix4x4.Decompose(m, out _, out var q, out _);
            t.LocalPosition = new(-at.X, at.Y, at.Z);
            t.LocalRotation = new(q.X, -q.Y, -q.Z, q.W); // model space is the mirror image of the world's
        }
    }
}
