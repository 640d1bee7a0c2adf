/*
 * Ties the life of a pooled bar to that of its owner. OnCreate makes one WorldHealthBar and
 * subscribes it to the health; enabling gets a bar if there is none, and death, disabling or
 * destruction can give it back. The public methods only pass their call on to that object, so they
 * need OnCreate to have run.
 */
using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>Hangs a bar over an object for the health beside it, whatever its kind.</summary>
public sealed class HealthPresenter : Component, IHealthPresenter
{
    private IHealth _health = null!;
    private WorldHealthBar _bar = null!;

    public required PoolData HealthBarPool { get; set; }
    public bool ShowBar { get; set; } = true;
    public bool ShowOnStart { get; set; } = true;
    public Vector3 BarOffset { get; set; }
    public bool ReturnBarToPoolAfterDeath { get; set; } = true;
    public bool ReturnToPoolOnDisable { get; set; } = true;
    public DynamicElementsCanvas.Layer Layer { get; set; } = DynamicElementsCanvas.Layer.Default;

    /// <summary>The object over which the bar hangs; null for its own.</summary>
    public Transform? OverrideAnchor { get; set; }

    public event Action? BarGot;

    public HealthBar? GetBar() => _bar.Bar;

    public void SetLevel(int level) => _bar.Level = level;

    public void SetBarOpacity(float newOpacity) => _bar.SetOpacity(newOpacity);

    public void ToggleBar(bool value) => _bar.Toggle(value);

    public void ForceBarToBeShown() => _bar.ForceToBeShown();

    public void DisableAlwaysShow() => _bar.DisableAlwaysShow();

    public void ToggleValueText(bool value) => _bar.ToggleValueText(value);

    public void ModifyFillColor(Color color) => _bar.ModifyFillColor(color);

    public void HighlightTarget(bool value) => _bar.Highlight(value);

    public void ReturnBarToPool() => _bar.Return();

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        // Pool, layer, anchor and both show flags are read only here; setting these properties
        // later doesn't reach the bar.
        _bar = new WorldHealthBar(_health, OverrideAnchor ?? Transform)
        {
            Pool = HealthBarPool,
            Layer = Layer,
            IsOffered = ShowBar,
            ShowOnStart = ShowOnStart,
        };
        _bar.Got += _ => BarGot?.Invoke();
        // These last until OnDestroy, not OnDisable, so a bar that is kept while its owner is
        // disabled still follows the health.
        _health.Died += OnDied;
        _health.ValueChanged += _bar.ShowValue;
        _health.MaxValueChanged += _bar.ShowMaximum;
    }

    protected override void OnEnable()
    {
        // Copied at each enabling, so a new BarOffset counts from the next one.
        _bar.Offset = BarOffset;
        // A bar is still there if ReturnToPoolOnDisable is false; it is then used again instead of
        // getting a second one.
        if (!_bar.Bar.Exists())
            _bar.Setup();
    }

    protected override void OnDisable()
    {
        if (ReturnToPoolOnDisable)
            _bar.Return();
    }

    protected override void OnDestroy()
    {
        _health.Died -= OnDied;
        _health.ValueChanged -= _bar.ShowValue;
        _health.MaxValueChanged -= _bar.ShowMaximum;
        // Returned whatever ReturnToPoolOnDisable says, as nobody is left to do it later.
        _bar.Return();
    }

    private void OnDied(IHealth health)
    {
        // If false, the bar outlives the death and stays until it is returned by a call, by
        // disabling or by destruction.
        if (ReturnBarToPoolAfterDeath)
            _bar.ReturnOfFallen();
    }
}
