namespace Torvik.Hero.Controls;

/// <summary>
/// The stick on the screen: it appears where the finger lands, follows the drag from there, and goes with the finger.
/// Its object is the area that a finger can land on.
/// </summary>
public sealed class JoystickRoot : Component, IPointerPress, IPointerDrag
{
    private static readonly PerGame<JoystickRoot?> Latest = new();

    private VirtualStick _stick = null!;
    private int _finger;

    /// <summary>The stick that is seen, with its middle as the pivot.</summary>
    public required GameObject Joystick { get; set; }

    /// <summary>The part that follows the finger.</summary>
    public GameObject? Knob { get; set; }

    /// <summary>Shows and hides the stick.</summary>
    public required CanvasGroup JoystickHolderCanvasGroup { get; set; }

    /// <summary>How far the finger has to go for full speed, in units of the canvas.</summary>
    public float Range { get; set; } = 60;

    /// <summary>The stick on the present screen; null if there is none.</summary>
    public static JoystickRoot? Current => Latest.Value.OrNull();

    /// <summary>True if a finger that goes down now would move the player.</summary>
    public bool IsWaiting => IsActive && !_stick.IsHeld && Joystick.Active && !IsLocked;

    private static bool IsLocked => PlayerFacade.Instance is { Control.IsLocked: true };

    public void EnableOnScreenJoystick() => Joystick.Active = true;

    public void DisableOnScreenJoystick()
    {
        Joystick.Active = false;
        LetGo();
    }

    public void OnPress(PointerEvent pointer)
    {
        // A second finger on the area does nothing, or the stick would jump to it.
        if (_stick.IsHeld || !Joystick.Active)
            return;

        _finger = pointer.Finger;
        var start = Rect.FromScreen(pointer.Start);
        Joystick.Rect.Position = start;
        _stick.Press(start);
        Redraw();
    }

    public void OnRelease(PointerEvent pointer)
    {
        if (pointer.Finger == _finger)
            LetGo();
    }

    public void OnDragStart(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Finger != _finger)
            return;

        _stick.Drag(pointer.On(Rect));
        Redraw();
    }

    public void OnDragEnd(PointerEvent pointer) { }

    protected override void OnCreate()
    {
        Latest.Value = this;
        _stick = new VirtualStick { Range = Range };
        JoystickHolderCanvasGroup.Alpha = 0;
    }

    // A film may begin or end while the finger rests.
    protected override void OnFrame()
    {
        if (_stick.IsHeld)
            Redraw();
    }

    protected override void OnDisable() => LetGo();

    private void LetGo()
    {
        _stick.Release();
        Redraw();
    }

    private void Redraw()
    {
        // On the map and in films the stick moves nobody, and would only lie across them.
        JoystickHolderCanvasGroup.Alpha = _stick.IsHeld && !IsLocked ? 1 : 0;
        if (Knob.Exists())
            Knob.Rect.Position = _stick.Knob;
    }
}
