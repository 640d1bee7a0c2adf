namespace Torvik.Ui;

/// <summary>Beside pages on which something moves: only what is on the open one does.</summary>
public sealed class ArmatureActivator : Component
{
    private ScrollSnapRect _scroll = null!;

    /// <summary>One for each page.</summary>
    public required IReadOnlyList<Component> Armatures { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _scroll = Need<ScrollSnapRect>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _scroll.CurrentPageChanged += Refresh;
        Refresh(_scroll.CurrentPage);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _scroll.CurrentPageChanged -= Refresh;
    }

    private void Refresh(int page)
    {
        for (var i = 0; i < Armatures.Count; i++)
            Armatures[i].Enabled = i == page;
    }
}
