namespace Torvik.Ui;

/// <summary>Lets things move only on the open page of several. It belongs beside the pages.</summary>
public sealed class ArmatureActivator : Component
{
    private ScrollRectHelper _scroll = null!;

    /// <summary>The moving components, one for each page, also for pages that aren't there now.</summary>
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
