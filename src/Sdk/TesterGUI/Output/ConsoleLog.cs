using System.Text;

namespace Orlith.TesterGUI;

/// <summary>Collects all that the game logs, even while nobody looks, and writes it into a file when told to.</summary>
internal sealed class ConsoleLog : IDisposable
{
    private const int FewToHalve = 30;

    private readonly Game _game = Game.Current;
    private int _number;

    public ConsoleLog(ConsoleConfiguration settings)
    {
        Settings = settings;
        IsShown = settings.ShowConsole;
        View = new ConsoleView(settings);
        Messages = new MessageList(settings.BufferLength, Math.Max(1, settings.BufferRemoveChunk));
        Recorder = new LogRecorder(Messages);
        _game.Log.Arrived += Add;
        _game.Quitting += Finish;
    }

    public ConsoleConfiguration Settings { get; }

    public MessageList Messages { get; }

    public LogRecorder Recorder { get; }

    public ConsoleView View { get; }

    public bool IsShown { get; set; }

    /// <summary>The lines of an opened file; null while the console shows the live ones.</summary>
    public MessageList? File { get; set; }

    public void Dispose()
    {
        _game.Log.Arrived -= Add;
        _game.Quitting -= Finish;
        Recorder.Stop();
    }

    public void Clear() => Messages.Clear();

    /// <returns>False if there are too few lines to be worth it.</returns>
    public bool ClearHalf()
    {
        if (Messages.Count < FewToHalve)
            return false;
        Messages.RemoveOldest(Messages.Count / 2);
        return true;
    }

    public void CopyToClipboard()
    {
        var text = new StringBuilder();
        for (var i = 0; i < Messages.Count; i++)
            text.Append(Messages[i].Whole).Append("\n\n");
        InputState.Current.Clipboard.Text = text.ToString();
    }

    private void Finish() => Recorder.Stop("Log closed normally");

    private void Add(LogLine line)
    {
        var trace = line.Severity == LogSeverity.Exception && line.Trace is { Length: > 0 } ? line.Trace : null;
        Messages.Add(new ConsoleMessage(++_number, line.Severity, line.Text, trace));
        Recorder.Write(line.Text);
    }
}
