namespace Torvik.Followers;

/// <summary>Shows a hand where the screen is touched, so that a film shows how the game is played.</summary>
public sealed class MouseHand : Component
{
    public required Image Image { get; init; }

    protected override void OnCreate()
    {
        Image.TakesPointer = false;
        Image.Enabled = false;
    }

    protected override void OnFrame()
    {
        var pointer = InputState.Current.Pointer;
        Image.Enabled = pointer.IsDown;
        if (pointer.IsDown && Image.GameObject.Parent is { } page)
            Image.Transform.LocalPosition = new(page.Rect.FromScreen(pointer.Position), 0);
    }
}
