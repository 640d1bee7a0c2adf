/*
 * Turns lifecycle calls into text that a test can compare. Each overridden hook passes its name to
 * Write, which puts the component's Name in front and appends the entry to the Journal; Take then
 * gives the entries in call order. Recorders made by one Journal share its list, so the order
 * between objects shows too.
 */
namespace Engine.Tests;

/// <summary>Writes down which hooks are called, as "object.hook". Several recorders can share a journal.</summary>
internal class Recorder : Component
{
    [Runtime]
    public Journal Journal = null!;

    public Action<Recorder>? Creating;
    public Action<Recorder>? Enabling;

    protected override void OnCreate()
    {
        Write("create");
        // Runs after the entry is written, so whatever the callback sets off is recorded behind
        // this "create".
        Creating?.Invoke(this);
    }

    protected override void OnEnable()
    {
        Write("enable");
        Enabling?.Invoke(this);
    }

    protected override void OnStart() => Write("start");

    protected override void OnPhysicsStep() => Write("step");

    protected override void OnFrame() => Write("frame");

    protected override void OnLateFrame() => Write("late");

    protected override void OnDisable() => Write("disable");

    protected override void OnDestroy() => Write("destroy");

    private void Write(string hook) => Journal.Write($"{Name}.{hook}");
}

[Order(-10)]
internal sealed class EarlyRecorder : Recorder;

internal sealed class Journal
{
    private readonly List<string> _entries = [];

    public void Write(string entry) => _entries.Add(entry);

    /// <summary>Returns what was written since the last call.</summary>
    public string Take()
    {
        string taken = string.Join(' ', _entries);
        _entries.Clear();
        return taken;
    }

    public Recorder Recorder() => new() { Journal = this };
}
