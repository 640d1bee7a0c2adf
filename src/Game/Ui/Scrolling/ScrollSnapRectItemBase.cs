namespace Torvik.Ui;

/// <summary>A component on a page of a <see cref="ScrollSnapRect"/> that is told whether that page is open.</summary>
public class ScrollSnapRectItemBase : Component
{
    public event Action<ScrollSnapRectItemBase>? OnFocused;
    public event Action<ScrollSnapRectItemBase>? OnUnfocused;

    public virtual void Focus() => OnFocused?.Invoke(this);

    public virtual void Unfocus() => OnUnfocused?.Invoke(this);

    /// <summary>Called in every frame.</summary>
    /// <param name="distance">Canvas units from the place that the page has when it is open.</param>
    public virtual void DistanceToFocus(float distance) { }
}
