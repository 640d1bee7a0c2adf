namespace Engine;

/// <summary>Told when the pointer goes down and up on the object without dragging anything.</summary>
public interface IPointerClick
{
    void OnClick(PointerEvent pointer);
}
