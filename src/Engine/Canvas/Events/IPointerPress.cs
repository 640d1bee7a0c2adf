namespace Engine;

/// <summary>Told when the pointer goes down on the object, or on one below it that doesn't care.</summary>
public interface IPointerPress
{
    void OnPress(PointerEvent pointer);

    /// <summary>Called after every press, wherever the pointer is by then.</summary>
    void OnRelease(PointerEvent pointer);
}
