namespace Velmora;

/// <summary>Writes messages into the label on its object, one below the other, for players or testers.</summary>
public sealed class DebugConsole : Component
{
    private static readonly PerGame<State> Current = new(static () => new State());

    private Label _msg = null!;

    /// <summary>Shows a message. Without a console it waits until there is one.</summary>
    public static void ShowMessage(string message)
    {
        if (Current.Value.Latest.OrNull() is { } console)
            console._msg.Text += $"{message}\n";
        else
            Current.Value.Waiting.Add(message);
    }

    protected override void OnStart()
    {
        _msg = Need<Label>();
        _msg.Text = "";
        Current.Value.Latest = this;
        foreach (var message in Current.Value.Waiting)
            ShowMessage(message);
        Current.Value.Waiting.Clear();
    }

    private sealed class State
    {
        public readonly List<string> Waiting = [];
        public DebugConsole? Latest;
    }
}
