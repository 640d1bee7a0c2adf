using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Shows one line after the other in the middle of play, each when there is room for it. A line that is covered before
/// it was read comes again.
/// </summary>
public sealed class ShortNews(Component owner, UiAnimScalable panel)
{
    private const float Stay = 3.2f;
    private const float Pause = .5f;

    private readonly List<(Func<bool> Write, double Seen)> _waiting = [];
    private Routine? _showing;
    private bool _isInterrupted;

    /// <summary>Seconds in sight after which a line counts as read, also if it was seen several times.</summary>
    public required float SecondsToRead { get; init; }

    /// <summary>Whether there is room for a line. If not, it waits, or goes and comes again.</summary>
    public required Func<bool> HasRoom { get; init; }

    /// <summary>Whether the next line may begin.</summary>
    public Func<bool> IsCalm { get; init; } = static () => true;

    /// <param name="write">
    /// Writes the line on the panel when its turn comes, in the language of that moment; false if it is no news any
    /// more.
    /// </param>
    /// <param name="isFirst">True if all other lines wait, also one that is being read.</param>
    public void Add(Func<bool> write, bool isFirst = false)
    {
        _isInterrupted |= isFirst;
        _waiting.Insert(isFirst ? 0 : _waiting.Count, (write, 0));
        if (_showing is not { IsDone: false })
            _showing = owner.Run(ShowAll());
    }

    public void Clear()
    {
        _showing?.Stop();
        _waiting.Clear();
    }

    private IEnumerator<Wait> ShowAll()
    {
        while (_waiting.Count > 0)
        {
            // Something that the player has just done often shows or says more at once, so there is a pause first.
            do
            {
                yield return Wait.Seconds(Pause);
            } while (!HasRoom() || !IsCalm());
            var next = _waiting[0];
            _waiting.RemoveAt(0);
            if (!next.Write())
                continue;
            _isInterrupted = false;
            panel.Show();
            var start = Time.Now;
            yield return Wait.Until(() => Time.Now >= start + Stay || _isInterrupted || !HasRoom());
            next.Seen += Time.Now - start;
            if (next.Seen < SecondsToRead)
                _waiting.Add(next);
            panel.Hide();
        }
    }
}
