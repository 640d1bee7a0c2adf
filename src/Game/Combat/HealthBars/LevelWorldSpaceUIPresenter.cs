using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>Hangs a badge with its level over its owner, while the owner is active.</summary>
public sealed class LevelWorldSpaceUIPresenter : Component
{
    private LevelWorldSpaceUIElement? _badge;
    private int _level = -1;
    private Color _color = Color.White;

    public required PoolData LevelElementPoolData { get; init; }

    public Vector3 Offset { get; set; } = new(0, 5, 0);

    public void OnLevelChanged(int level)
    {
        _level = level;
        _badge?.SetLevel(level);
    }

    /// <summary>Sets the colour of the badge, for example that of the team.</summary>
    public void ModifyFillColor(Color color)
    {
        _color = color;
        _badge?.SetBackground(color);
    }

    public void Show() => _badge?.Show();

    /// <summary>Hides the badge until it is shown again, or its owner is enabled anew.</summary>
    public void Hide() => _badge?.Hide();

    public void SetOpacity(float opacity) => _badge?.SetOpacity(opacity);

    protected override void OnEnable()
    {
        if (DynamicElementsCanvas.Instance is not { } canvas)
            return;

        _badge = Pools.Get<LevelWorldSpaceUIElement>(
            LevelElementPoolData,
            canvas.GetTransform(DynamicElementsCanvas.Layer.Background)
        );
        _badge.Show();
        _badge.SetOpacity(1);
        _badge.SetOffset(Offset);
        _badge.SetLevel(_level);
        _badge.SetBackground(_color);
        _badge.SetTarget(Transform);
    }

    protected override void OnDisable()
    {
        if (_badge.Exists())
        {
            _badge.SetTarget(null);
            Pools.TryReturn(LevelElementPoolData, _badge);
        }
        _badge = null;
    }
}
