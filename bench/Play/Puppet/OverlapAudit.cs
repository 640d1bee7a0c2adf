using System.Globalization;
using Torvik.Hero;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>
/// While a game goes on, reports each kind of text and button that is covered by something, and things that hide the
/// player. Each is reported once, with a picture.
/// </summary>
internal sealed class OverlapAudit
{
    private const double Interval = .5;

    /// <summary>Seconds. A shorter overlap belongs to something that is coming or going.</summary>
    private const double Lasting = 1;

    private readonly string _folder;
    private readonly Overlaps _overlaps = new();
    private readonly HashSet<string> _told = [];
    private readonly Dictionary<string, double> _since = [];
    private double _next;

    /// <param name="folder">The folder for the pictures. The list is written beside it.</param>
    public OverlapAudit(Game game, string folder)
    {
        _folder = folder;
        Directory.CreateDirectory(folder);
        File.Delete(folder + ".txt");
        game.Render += Look;
        game.Ended += _overlaps.Dispose;
    }

    private void Look()
    {
        var now = Time.RealNow;
        if (now < _next)
            return;
        _next = now + Interval;

        var seen = _overlaps.Find().DistinctBy(static one => one.Kind).ToList();
        foreach (var gone in _since.Keys.Except(seen.Select(static one => one.Kind)).ToList())
            _since.Remove(gone);
        foreach (var overlap in seen)
        {
            _since.TryAdd(overlap.Kind, now);
            if (now - _since[overlap.Kind] >= Lasting && _told.Add(overlap.Kind))
                Tell(overlap);
        }
    }

    private void Tell(Overlap overlap)
    {
        var number = $"{_told.Count:000}";
        _overlaps.Save(Path.Combine(_folder, number + ".png"), overlap.Below.Rect);
        File.AppendAllText(
            _folder + ".txt",
            string.Create(
                CultureInfo.InvariantCulture,
                $"{number} after {Time.RealNow:0} s, {UiAnimStateMachine.CurrentState?.Name}, player at {PlayerFacade.Instance?.Transform.Position:0}: {overlap}\n"
            )
        );
    }
}
