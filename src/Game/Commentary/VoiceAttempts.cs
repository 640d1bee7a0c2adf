/*
 * Carries moments through two waits. An entry first waits for its item's Delay before TryInvoke,
 * then for NextInvokeTime before CanInvoke is set again. Both owners call Advance in OnFrame and
 * End in OnDisable.
 */
namespace Torvik.Commentary;

/// <summary>Moments that wait for their remark, and remarks after which there still has to be silence.</summary>
internal sealed class VoiceAttempts
{
    private readonly List<Attempt> _running = [];

    public void Begin(VoiceEventsItem item)
    {
        if (item.CanInvoke)
            _running.Add(new Attempt(item, Time.Now + item.Delay, IsMade: false));
    }

    public void Advance()
    {
        for (var i = 0; i < _running.Count; i++)
        {
            var attempt = _running[i];
            if (Time.Now < attempt.Due)
                continue;

            if (attempt.IsMade)
            {
                attempt.Item.CanInvoke = true;
                // Stepping back keeps the entry that slides into this index from being skipped.
                _running.RemoveAt(i--);
                continue;
            }
            _running[i] = attempt with { Due = Time.Now + attempt.Item.NextInvokeTime, IsMade = true };
            attempt.Item.TryInvoke();
        }
    }

    public void End() => _running.Clear();

    private readonly record struct Attempt(VoiceEventsItem Item, double Due, bool IsMade);
}
