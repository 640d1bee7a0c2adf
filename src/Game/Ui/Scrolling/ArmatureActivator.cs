namespace Torvik.Ui;

/// <summary>Beside pages on which something moves: only what is on the open one does.</summary>
public sealed class ArmatureActivator : Component
{
    private ScrollRectHelper _scroll = null!;

    /// <summary>One for each page, also for those that aren't there now.</summary>
    public required IReadOnlyList<Component> Armatures { get; init; }

    protected override void OnCreate() => _scroll = Need<ScrollRectHelper>();

    protected override void OnEnable()
    {
        _scroll.CurrentPageChanged += Refresh;
        Refresh(_scroll.CurrentPage);
    }

    protected override void OnDisable() => _scroll.CurrentPageChanged -= Refresh;

    private void Refresh(int page)
    {
        foreach (var armature in Armatures)
            armature.Enabled = armature.GameObject.IsActive && page-- == 0;
    }
}
