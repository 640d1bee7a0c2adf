namespace Torvik.Luck;

/// <summary>Lets the player pull the lever in the picture: by a click, or by dragging it down.</summary>
public sealed class WheelLever : Component, IPointerPress
{
    public Signal Pulled { get; } = [];

    void IPointerPress.OnPress(PointerEvent pointer) => Pulled.Raise();

    void IPointerPress.OnRelease(PointerEvent pointer) { }
}
