namespace Torvik.Ui;

/// <summary>Raises a signal when a key is pressed. While the player is typing, keys don't count.</summary>
public sealed class OnClickEvent : Component
{
    public required Key Key { get; init; }

    /// <summary>Whether it is raised in each frame while the key is held, instead of once.</summary>
    public bool IsContinuous { get; init; }

    public Signal ClickEvent { get; init; } = [];

    protected override void OnFrame()
    {
        var input = InputState.Current;
        if (!input.IsTyping && (IsContinuous ? input.Keys.IsDown(Key) : input.Keys.WasPressed(Key)))
            ClickEvent.Raise();
    }
}
