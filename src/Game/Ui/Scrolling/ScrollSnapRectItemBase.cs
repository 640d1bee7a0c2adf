namespace Torvik.Ui;

/// <summary>Stands on a page of a <see cref="ScrollSnapRect"/> and is told whether that page is open.</summary>
public class ScrollSnapRectItemBase : Component
{
    public event Action<ScrollSnapRectItemBase>? OnFocused;
    public event Action<ScrollSnapRectItemBase>? OnUnfocused;

    public virtual void Focus() => OnFocused?.Invoke(this);

    public virtual void Unfocus() => OnUnfocused?.Invoke(this);

    /// <summary>In every frame.</summary>
    /// <param name="distance">Canvas units from where the page is when it is open.</param>
    public virtual void DistanceToFocus(float distance) { }
}
