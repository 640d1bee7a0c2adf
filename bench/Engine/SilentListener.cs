/*
 * Answers a session's events with empty methods, so that a benchmark player overrides only Changed
 * or Entered where it needs them. Refusals and errors are the exception: they throw.
 */
using Sessions;

namespace Bench.Engine;

/// <summary>Takes part in a session and ignores everything that it hears.</summary>
internal abstract class SilentListener : ISessionListener
{
    public virtual void Changed(StateRecord record, IReadOnlyList<int> words) { }

    public virtual void Entered() { }

    /// <summary>
    /// Thrown on purpose: a player that was turned away would otherwise leave the benchmark waiting
    /// or measuring too little.
    /// </summary>
    public void Refused(EndReason reason) => throw new InvalidOperationException($"{reason}");

    public void Failed(Exception error) => throw error;

    public void PlayerJoined(byte player) { }

    public void PlayerLeft(byte player) { }

    public void SceneChanged() { }

    public void SessionsListed(IReadOnlyList<SessionEntry> sessions) { }

    public void Ended(EndReason reason) { }

    public void Appeared(StateRecord record) { }

    public void Disappeared(StateRecord record) { }

    public void TextChanged(StateRecord record, int text) { }

    public void Passed(StateRecord record, byte before) { }

    public void Called(StateRecord? record, byte sender, ref WireReader call) { }
}
