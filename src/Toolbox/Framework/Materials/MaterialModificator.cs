namespace Velmora;

/// <summary>
/// Changes the look of a model in each frame, on its object and below it. All objects with that model change together,
/// and the change is worked out only once.
/// </summary>
public abstract class MaterialModificator : Component
{
    private static readonly PerGame<Dictionary<Model, SharedMaterial>> Shared = new(static () => []);

    private IReadOnlyList<MeshRenderer> _renderers = [];
    private SharedMaterial? _used;

    /// <summary>The model whose look changes. Other models stay as they are.</summary>
    public required Model Material { get; init; }

    /// <summary>Whether the look changes independently of other objects with the model.</summary>
    public bool UseIndependentMaterial { get; init; }

    /// <summary>
    /// Makes the next step. This is called in each frame, but only for one of the objects that change together.
    /// </summary>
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

        /// <summary>
        /// One step for each kind of modificator. The steps go on when their objects are gone. Otherwise all others
        /// would jump.
        /// </summary>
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
