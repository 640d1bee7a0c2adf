namespace Torvik.Luck;

/// <summary>Lets the lever in the picture be pulled, too: by a click, or by whoever takes hold of it and draws it down.</summary>
public sealed class WheelLever : Component, IPointerPress
{
    public Signal Pulled { get; } = [];

    void IPointerPress.OnPress(PointerEvent pointer) => Pulled.Raise();

    void IPointerPress.OnRelease(PointerEvent pointer) { }
}
