/*
 * Keeps no position of its own: each late frame derives the handle's anchors from the scroll's
 * share and end, while a press or drag writes a share back to the scroll. The handle then follows
 * in the late frame.
 */
namespace Engine;

/// <summary>Shows how far a list is scrolled and how much of it is seen; its handle can be dragged.</summary>
public sealed class ScrollBar : Control, IPointerPress, IPointerDrag
{
    private const float SmallestHandle = 0.08f;

    public required Scroll Scroll { get; set; }

    public required GameObject Handle { get; set; }

    public bool IsHorizontal { get; set; }

    /// <summary>Hides the handle while everything is seen.</summary>
    public bool HidesHandle { get; set; } = true;

    public void OnPress(PointerEvent pointer) => Follow(pointer);

    public void OnRelease(PointerEvent pointer) { }

    public void OnDragStart(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnd(PointerEvent pointer) { }

    protected override void OnLateFrame()
    {
        var end = Along(Scroll.End);
        var window = Along(Scroll.Rect.Size);
        // A window of 300 with an end of 900 gives 300 / 1200 = 0.25.
        var length = Math.Clamp(window / MathF.Max(1, window + end), SmallestHandle, 1);
        // Spread over what the handle leaves free, and clamped because content can be pulled past
        // its end.
        var start = Math.Clamp(Along(Scroll.Share), 0, 1) * (1 - length);
        if (HidesHandle)
            Handle.Active = end > 0.5f;

        var rect = Handle.Rect;
        rect.AnchorMin = IsHorizontal ? new Vector2(start, 0) : new Vector2(0, 1 - start - length);
        rect.AnchorMax = IsHorizontal ? new Vector2(start + length, 1) : new Vector2(1, 1 - start);
    }

    private void Follow(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        var handle = (Handle.Rect.AnchorMax - Handle.Rect.AnchorMin) * Rect.Size;
        var free = Rect.Size - handle;
        // Counted from the lower left corner, less half a handle, so that the handle's middle
        // comes under the pointer.
        var at = pointer.On(Rect) + Rect.Pivot * Rect.Size - handle / 2;
        var share = IsHorizontal ? at.X / MathF.Max(1, free.X) : 1 - at.Y / MathF.Max(1, free.Y);
        share = Math.Clamp(share, 0, 1);
        // Momentum left over would carry the content away from the pointer.
        Scroll.Velocity = default;
        Scroll.Share = IsHorizontal ? Scroll.Share with { X = share } : Scroll.Share with { Y = share };
    }

    private float Along(Vector2 length) => IsHorizontal ? length.X : length.Y;
}
