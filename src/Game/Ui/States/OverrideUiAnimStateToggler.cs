namespace Torvik.Ui;

/// <summary>
/// Keeps a panel hidden, as long as a condition is met, although the mode of the screen would show it.
/// </summary>
public abstract class OverrideUiAnimStateToggler : Component
{
    private UiAnimStateToggler _toggler = null!;
    private UiAnimScalable _anim = null!;

    protected abstract bool IsMet { get; }

    protected override void OnCreate()
    {
        _toggler = Need<UiAnimStateToggler>();
        _anim = Need<UiAnimScalable>();
        _toggler.OnChangedOnMyStateAction += Override;
    }

    protected override void OnDestroy() => _toggler.OnChangedOnMyStateAction -= Override;

    private void Override()
    {
        if (IsMet)
            _anim.InstantHidden();
    }
}
