/*
 * Calls back into game code when a timeline reaches given moments. The player reads Cues once as
 * it starts, sorts them in with those of the other tracks and later hands Fire the cue's index.
 * That index is also the signal's place in the list, so the list must keep its order while the
 * timeline plays.
 */
using System.Collections;

namespace Engine;

/// <summary>Calls methods at certain moments: by name on the bound object's components, or directly.</summary>
public sealed class SignalTrack(string name = "", object? target = null) : Track(name, target), IEnumerable
{
    private readonly List<TrackSignal> _signals = [];

    public override double End => _signals.Count == 0 ? 0 : _signals.Max(signal => signal.At);

    protected internal override IEnumerable<double> Cues => _signals.Select(signal => signal.At);

    public void Add(double at, string call, object? argument = null) => _signals.Add(new(at, call, argument, null));

    public void Add(double at, Action call) => _signals.Add(new(at, null, null, call));

    protected internal override void Fire(int cue, TimelinePlayer player)
    {
        var signal = _signals[cue];
        // One Add stores an action, the other a method name, so without an action the name is
        // there. When no living object is bound, a named signal passes without a report.
        if (signal.Action != null)
            Call(signal.Action, player);
        else if (Object is { } target && !Messages.Send(target, signal.Method!, signal.Argument))
            Game.Current.Report(
                new MissingMethodException($"Signal '{signal.Method}' of track '{Name}': {target} has no such method."),
                player
            );
    }

    IEnumerator IEnumerable.GetEnumerator() => _signals.GetEnumerator();

    private static void Call(Action action, TimelinePlayer player)
    {
        // Catching here keeps a failing action from breaking off the player's advance, so later
        // cues still come.
        try
        {
            action();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, player);
        }
    }

    private readonly record struct TrackSignal(double At, string? Method, object? Argument, Action? Action);
}
