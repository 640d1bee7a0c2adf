namespace Engine;

/// <summary>Told when the mouse comes over the object or something below it, and when it leaves.</summary>
public interface IPointerHover
{
    void OnHover(bool isOver);
}
