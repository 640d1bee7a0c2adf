namespace Torvik.Ui;

/// <summary>Makes its calls by a key. Whoever writes means letters.</summary>
public sealed class OnClickEvent : Component
{
    public required Key Key { get; init; }

    /// <summary>In each frame as long as it is held, instead of once.</summary>
    public bool IsContinuous { get; init; }

    public Signal ClickEvent { get; init; } = [];

    protected override void OnFrame()
    {
        var input = InputState.Current;
        if (!input.IsTyping && (IsContinuous ? input.Keys.IsDown(Key) : input.Keys.WasPressed(Key)))
            ClickEvent.Raise();
    }
}
