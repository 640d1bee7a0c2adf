using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>
/// The bar that hangs over an object: it comes from a pool and goes back there. While there is no bar, this class only
/// remembers what the next one has to look like.
/// </summary>
/// <param name="anchor">The object over which it hangs.</param>
public sealed class WorldHealthBar(IHealth health, Transform anchor)
{
    private WorldSpaceUIElement? _element;
    private bool _isAlwaysShown;
    private bool _hasFallen;
    private Color? _color;
    private Vector3 _offset;

    /// <summary>Raised when a bar has been taken from the pool and shows the health.</summary>
    public event Action<HealthBar>? Got;

    /// <summary>The pool of the bars; null for objects that never have one.</summary>
    public PoolData? Pool { get; set; }

    public DynamicElementsCanvas.Layer Layer { get; set; } = DynamicElementsCanvas.Layer.Default;

    /// <summary>False if the bar is never shown.</summary>
    public bool IsOffered { get; set; } = true;

    public bool ShowOnStart { get; set; } = true;

    /// <summary>The level on the bar; -1 for none.</summary>
    public int Level { get; set; } = -1;

    public HealthBar? Bar { get; private set; }

    /// <summary>The offset from the anchor to the bar.</summary>
    public Vector3 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            _element.OrNull()?.SetOffset(value);
        }
    }

    /// <summary>Takes a bar from the pool unless there is one, and shows the present health on it.</summary>
    public void Setup()
    {
        var isNew = !Bar.Exists();
        if (isNew && !TryGet())
            return;

        _hasFallen = false;
        _element!.SetOffset(Offset);
        _element.SetTarget(anchor);
        Bar!.SetupValues(health.MaxValue, health.CurrentValue, Level);
        if (_color is { } color)
            Bar.ModifyFillColor(color);
        Toggle(ShowOnStart);
        if (isNew)
            Got?.Invoke(Bar);
    }

    public void Return()
    {
        // A bar in its pool must not keep a cave in memory that the player has left.
        _element.OrNull()?.SetTarget(null);
        if (Bar.Exists())
            Pools.TryReturn(Pool!, Bar);
        Bar = null;
        _element = null;
        _hasFallen = false;
    }

    /// <summary>Gives the bar of a fallen character back. If it gets up again, it gets another one.</summary>
    public void ReturnOfFallen()
    {
        Return();
        _hasFallen = true;
    }

    public void ShowValue()
    {
        if (_hasFallen && !health.IsDead)
            Setup();
        else
            Bar.OrNull()?.UpdateHealthAmount(health.CurrentValue);
    }

    public void ShowMaximum()
    {
        Bar.OrNull()?.ChangeMaxHealth(health.MaxValue, Level);
        ShowValue();
    }

    public void Toggle(bool value) => _element.OrNull()?.Toggle(_isAlwaysShown || IsOffered && value);

    /// <summary>Shows the bar in any case, whatever <see cref="Toggle"/> says.</summary>
    public void ForceToBeShown()
    {
        _isAlwaysShown = true;
        Toggle(true);
    }

    /// <summary>Lets <see cref="Toggle"/> count again. Until its next call the bar stays as it is.</summary>
    public void DisableAlwaysShow() => _isAlwaysShown = false;

    public void ToggleValueText(bool value) => Bar.OrNull()?.ToggleValueText(value);

    public void SetOpacity(float opacity) => _element.OrNull()?.SetOpacity(opacity);

    public void ModifyFillColor(Color color)
    {
        _color = color;
        Bar.OrNull()?.ModifyFillColor(color);
    }

    public void Highlight(bool value) => Bar.OrNull()?.Highlighter?.Highlight(value);

    private bool TryGet()
    {
        if (Pool == null || DynamicElementsCanvas.Instance is not { } canvas)
            return false;

        Bar = Pools.Get<HealthBar>(Pool, parent: canvas.GetTransform(Layer));
        Bar.Transform.LocalScale = Vector3.One;
        _element = Bar.Need<WorldSpaceUIElement>();
        _element.SetOpacity(1);
        return true;
    }
}
