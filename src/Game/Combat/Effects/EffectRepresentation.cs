namespace Torvik.Combat;

/// <summary>
/// Shows the effects on a character: by icons on its health bar, and by what burns or sparkles on it.
/// </summary>
public sealed class EffectRepresentation : Component
{
    private readonly List<EffectInfo> _activeEffects = [];

    // This is a list because an effect that is taken off and put on again in the same frame is there twice for a
    // moment.
    private readonly List<(EffectInfo Effect, PoolData Pool, GameObject Visual)> _visuals = [];
    private EffectsHandler _handler = null!;
    private IHealthPresenter? _presenter;

    /// <summary>The object on which the effects are seen; null for the character's own.</summary>
    public GameObject? EffectParent { get; set; }

    protected override void OnCreate()
    {
        _handler = Need<EffectsHandler>();
        _presenter = Get<IHealthPresenter>();
    }

    protected override void OnEnable()
    {
        _handler.EffectAdded += OnEffectAdded;
        _handler.EffectRemoved += OnEffectRemoved;
        _presenter?.BarGot += ShowIcons;
    }

    protected override void OnDisable()
    {
        _handler.EffectAdded -= OnEffectAdded;
        _handler.EffectRemoved -= OnEffectRemoved;
        _presenter?.BarGot -= ShowIcons;
        foreach (var effect in _activeEffects.ToArray())
            OnEffectRemoved(effect);
    }

    private void OnEffectAdded(EffectInfo effect)
    {
        _activeEffects.Add(effect);
        if ((effect.EffectPoolData ?? effect.Family?.PoolData) is { } pool)
            _visuals.Add((effect, pool, Show(effect, pool)));
        ShowIcons();
    }

    private GameObject Show(EffectInfo effect, PoolData pool)
    {
        var visual = Pools.Get(pool, EffectParent ?? GameObject);
        effect.Describe(visual);
        return visual;
    }

    private void OnEffectRemoved(EffectInfo effect)
    {
        _activeEffects.Remove(effect);
        var index = _visuals.FindIndex(shown => shown.Effect == effect);
        if (index >= 0)
        {
            Pools.TryReturn(_visuals[index].Pool, _visuals[index].Visual);
            _visuals.RemoveAt(index);
        }
        ShowIcons();
    }

    private void ShowIcons() => _presenter?.GetBar()?.EffectManager?.RefreshBasedOnEffectsList(_activeEffects);
}
