namespace Torvik.Hero.Controls;

/// <summary>
/// Lets a player walk who drags across the things below its object, instead of pressing them. It belongs on an object
/// that stays while the player walks.
/// </summary>
public sealed class WalkThrough : Component, IPointerDrag
{
    /// <summary>Canvas units; a shorter drag is a hasty click.</summary>
    private const float ShortestWay = 20;

    public void OnDragStart(PointerEvent pointer)
    {
        var way =
            Vector2.Distance(pointer.Position, pointer.Start) / Canvases.Current.ScaleOf(pointer.Target ?? GameObject);
        if (way >= ShortestWay && JoystickRoot.Current is { IsWaiting: true } stick)
            stick.OnPress(pointer);
        else
            pointer.PassOn();
    }

    public void OnDrag(PointerEvent pointer) => JoystickRoot.Current?.OnDrag(pointer);

    public void OnDragEnd(PointerEvent pointer) => JoystickRoot.Current?.OnRelease(pointer);
}
