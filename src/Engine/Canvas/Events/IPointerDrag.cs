namespace Engine;

/// <summary>
/// Told when the pointer moves while it is held. <see cref="PointerEvent.PassOn"/> in <see cref="OnDragStart"/> leaves
/// the whole drag to the next object above.
/// </summary>
public interface IPointerDrag
{
    /// <summary>Called when the pointer goes down. A drag may follow.</summary>
    void OnDragPossible(PointerEvent pointer) { }

    void OnDragStart(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer);
}
