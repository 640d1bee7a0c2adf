namespace Velmora;

/// <summary>
/// Changes, frame by frame, what a model looks like at and below its object. All that show the model change together, and are
/// worked out once.
/// </summary>
public abstract class MaterialModificator : Component
{
    private static readonly PerGame<Dictionary<Model, SharedMaterial>> Shared = new(static () => []);

    private IReadOnlyList<MeshRenderer> _renderers = [];
    private SharedMaterial? _used;

    /// <summary>Only what shows it is changed.</summary>
    public required Model Material { get; init; }

    /// <summary>Changes by itself, whatever others do.</summary>
    public bool UseIndependentMaterial { get; init; }

    /// <summary>The next step, in each frame. Of several that change together only one takes it.</summary>
    protected abstract void UpdateMaterial(Surface material);

    protected override void OnEnable()
    {
        _renderers = [.. GetAllInChildren<MeshRenderer>(inactive: true).Where(one => one.Model == Material)];
        if (_renderers.Count == 0)
            return;

        _used = Find();
        _used.Users++;
        _used.Steps.TryAdd(GetType(), UpdateMaterial);
        foreach (var renderer in _renderers)
            renderer.Surface = _used.Surface;
    }

    protected override void OnDisable()
    {
        if (_used is null)
            return;

        foreach (var renderer in _renderers)
            if (renderer.Surface == _used.Surface)
                renderer.Surface = null;
        if (--_used.Users == 0 && !UseIndependentMaterial)
            Shared.Value.Remove(Material);
        _used = null;
    }

    protected override void OnFrame() => _used?.Update();

    private SharedMaterial Find()
    {
        if (UseIndependentMaterial)
            return new SharedMaterial();
        if (!Shared.Value.TryGetValue(Material, out var shared))
            Shared.Value.Add(Material, shared = new SharedMaterial());
        return shared;
    }

    private sealed class SharedMaterial
    {
        private int _frame = -1;

        public Surface Surface { get; } = new();
        public int Users { get; set; }

        /// <summary>One of each kind. They go on when their objects are gone, or all others would jump.</summary>
        public Dictionary<Type, Action<Surface>> Steps { get; } = [];

        public void Update()
        {
            if (_frame == Time.Frame)
                return;

            _frame = Time.Frame;
            foreach (var step in Steps.Values)
                step(Surface);
        }
    }
}
