namespace Velmora.Levels;

/// <summary>
/// A chunk's place on the map. The one that comes next pulses. A click makes it leap and then tells the selector.
/// </summary>
public sealed class LevelEntryPoint : Component
{
    private static readonly Color Grey = new(.5f, .5f, .5f, 1);
    private static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f, 1);

    private Vector3 _size;
    private bool _isLeaping;

    /// <summary>The number of the chunk. It is shown unless the chunk is locked.</summary>
    public required SpriteRenderer ChunkNumber { get; init; }

    /// <summary>The pictures of the numbers, from 1 on.</summary>
    public required IReadOnlyList<Sprite> Numbers { get; init; }

    /// <summary>The sign that is shown while the chunk is locked.</summary>
    public required GameObject LockIcon { get; init; }

    /// <summary>The sign that is shown once the chunk is completed.</summary>
    public required GameObject CheckmarkIcon { get; init; }

    /// <summary>The parts that take the colour of the state.</summary>
    public IReadOnlyList<MeshRenderer> ColoredRenderers { get; init; } = [];

    public Color LockedColor { get; set; } = Grey;
    public Color ActiveColor { get; set; } = Yellow;
    public Color UnlockedColor { get; set; } = Color.White;
    public Color CompletedColor { get; set; } = new(0, 1, 0, 1);

    /// <summary>The size in each state.</summary>
    public float LockedScale { get; set; } = 1;
    public float ActiveScale { get; set; } = 1;
    public float UnlockedScale { get; set; } = 1;
    public float CompletedScale { get; set; } = 1;

    /// <summary>The size that the next one reaches with each pulse.</summary>
    public float PulseScale { get; set; } = 1.15f;

    /// <summary>The number of pulses a second.</summary>
    public float PulseSpeed { get; set; } = 2;

    public float ClickScaleDown { get; set; } = .8f;
    public float ClickScaleUp { get; set; } = 1.2f;

    /// <summary>Seconds of the whole leap.</summary>
    public float ClickAnimationDuration { get; set; } = .3f;

    [Runtime]
    public LevelConfig? LevelConfig { get; private set; }

    [Runtime]
    public int ChunkIndex { get; private set; }

    [Runtime]
    public EntryPointState State { get; private set; }

    /// <summary>Raised when a click was accepted.</summary>
    public event Action<LevelEntryPoint>? Clicked;

    public event Action<LevelEntryPoint, EntryPointState>? StateChanged;

    private Vector3 StateSize => _size * LookOf(State).Scale;

    public void Init(LevelConfig level, int chunk)
    {
        (LevelConfig, ChunkIndex) = (level, chunk);
        ChunkNumber.Sprite = Numbers[chunk];
    }

    public void SetState(EntryPointState state)
    {
        State = state;
        LockIcon.Active = state == EntryPointState.Locked;
        CheckmarkIcon.Active = state == EntryPointState.Completed;
        ChunkNumber.GameObject.Active = state != EntryPointState.Locked;
        foreach (var renderer in ColoredRenderers)
            renderer.Tint = LookOf(state).Color;
        if (!_isLeaping && _size != default)
            Transform.LocalScale = StateSize;
        StateChanged?.Invoke(this, state);
    }

    /// <summary>
    /// Handles a click. It is ignored while the chunk is locked, and until the last click has been answered.
    /// </summary>
    public void HandleClick()
    {
        if (State == EntryPointState.Locked || _isLeaping)
            return;

        Clicked?.Invoke(this);
        Run(Leap());
    }

    public void LoadChunk()
    {
        if (LevelConfig is { } level)
            LevelsSelector.Instance?.SelectLevel(level, ChunkIndex);
    }

    protected override void OnCreate()
    {
        _size = Transform.LocalScale;
        Transform.LocalScale = StateSize;
    }

    protected override void OnEnable() => _isLeaping = false;

    protected override void OnFrame()
    {
        if (State != EntryPointState.Active || _isLeaping)
            return;

        var part = (MathF.Sin((float)(Time.Now * PulseSpeed % 1) * MathF.Tau) + 1) / 2;
        Transform.LocalScale = StateSize * (1 + (PulseScale - 1) * part);
    }

    private (Color Color, float Scale) LookOf(EntryPointState state) =>
        state switch
        {
            EntryPointState.Locked => (LockedColor, LockedScale),
            EntryPointState.Active => (ActiveColor, ActiveScale),
            EntryPointState.Completed => (CompletedColor, CompletedScale),
            _ => (UnlockedColor, UnlockedScale),
        };

    private IEnumerator<Wait> Leap()
    {
        _isLeaping = true;
        var half = ClickAnimationDuration / 2;
        var size = StateSize;
        var (low, high) = (size * ClickScaleDown, size * ClickScaleUp);
        yield return Wait.For(Resize(size, low, half * .4f));
        yield return Wait.For(Resize(low, high, half * .6f));
        yield return Wait.For(Resize(high, size, half));
        _isLeaping = false;
        LoadChunk();
    }

    private IEnumerator<Wait> Resize(Vector3 from, Vector3 to, float seconds)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += Time.Delta)
        {
            Transform.LocalScale = Vectors.SmoothStep(from, to, elapsed / seconds);
            yield return Wait.Frame;
        }
        Transform.LocalScale = to;
    }
}
