/*
 * Hands wheel turns to an object, which reads them from PointerEvent.Wheel.
 */
namespace Engine;

public interface IPointerWheel
{
    void OnWheel(PointerEvent pointer);
}
