namespace Torvik.Ui;

/// <summary>
/// Lets objects below it be dragged that have a <see cref="DragSource"/>: the picture goes with the finger to a
/// <see cref="DropPlace"/>. The screen may be drawn anew during that.
/// </summary>
public sealed class DragHolder : Component, IPointerDrag
{
    /// <summary>Canvas units between the finger and the picture, so that the finger doesn't hide it.</summary>
    private const float Lift = 18;

    private DragSource? _held;

    /// <summary>The picture of the dragged object. It takes no room and no pointer.</summary>
    public required Image Icon { get; init; }

    public void OnDragStart(PointerEvent pointer)
    {
        _held = pointer.Target?.GetInParents<DragSource>();
        if (_held is null)
        {
            pointer.PassOn();
            return;
        }

        Icon.Sprite = _held.Picture;
        Icon.GameObject.Active = true;
        Icon.Transform.Index = int.MaxValue;
        Icon.Transform.LocalScale = new Vector3(0.6f);
        Icon.Transform.ScaleTo(1, 0.2f).SetEase(Ease.OutBack).SetUpdate(isIndependentUpdate: true);
        Follow(pointer);
        _held.Taken();
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnd(PointerEvent pointer)
    {
        if (_held is not { } held)
            return;
        Forget();
        if (Canvases.Current.Pointers.Find(pointer.Position)?.GetInParents<DropPlace>() is { } place)
            place.Dropped();
        else
            held.Missed();
    }

    protected override void OnCreate() => Forget();

    protected override void OnDisable() => Forget();

    private void Forget()
    {
        _held = null;
        Icon.GameObject.Active = false;
    }

    private void Follow(PointerEvent pointer) =>
        Icon.Rect.Position = pointer.On(Rect) - (new Vector2(0.5f) - Rect.Pivot) * Rect.Size + new Vector2(0, Lift);
}
