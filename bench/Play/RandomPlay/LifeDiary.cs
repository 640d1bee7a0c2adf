using System.Globalization;

namespace Bench.Play;

/// <summary>
/// Keeps what a player had at each moment, outside of the game. It survives when the program is killed. So the next
/// life can check whether the game has kept it, too.
/// </summary>
internal sealed class LifeDiary(string folder) : IDisposable
{
    /// <summary>The real seconds after which everything has to be on the disk.</summary>
    private const double TimeToSave = 2;

    /// <summary>Seconds. If a frame took longer, the machine was asleep.</summary>
    private const double LongestFrame = .5;

    private readonly string _file = Path.Combine(folder, "diary");
    private FileStream? _pages;
    private Belongings? _last;
    private long _lastFrame;
    private double _lived;

    /// <returns>
    /// The differences from all of the last moments before the program was killed. It is empty if all is well, or if
    /// nobody can tell.
    /// </returns>
    public IReadOnlyList<string> CompareWithLastLife(Belongings found, string savedFile)
    {
        if (!File.Exists(_file))
            return [];

        var moments = new List<(double Moment, Belongings Had)>();
        var last = 0.0;
        foreach (var line in File.ReadAllLines(_file))
        {
            // The last line may be incomplete.
            if (line.Split('\t') is not [var moment, var had, "."])
                continue;
            last = double.Parse(moment, CultureInfo.InvariantCulture);
            if (had != "")
                moments.Add((last, Belongings.Read(had)));
        }
        // It was saved in the very frame in which the program was killed.
        if (moments.Count == 0 || File.GetLastWriteTimeUtc(savedFile) >= File.GetLastWriteTimeUtc(_file))
            return [];
        // The first moment was still true when that time began.
        while (moments.Count > 1 && moments[1].Moment < last - TimeToSave)
            moments.RemoveAt(0);
        return moments.Select(moment => found.Differences(moment.Had).ToList()).MinBy(static all => all.Count)!;
    }

    public void Begin() => (_pages, _lived, _last) = (File.Create(_file), 0, null);

    /// <summary>Call this in each frame.</summary>
    public void Note()
    {
        var now = Environment.TickCount64;
        if (_lastFrame != 0)
            _lived += Math.Min(LongestFrame, (now - _lastFrame) / 1000.0);
        _lastFrame = now;
        var has = Belongings.Now();
        var isNew = _last is null || has.Differences(_last).Any();
        _last = has;
        var line = string.Create(CultureInfo.InvariantCulture, $"{_lived:0.000}\t{(isNew ? has.Write() : "")}\t.\n");
        _pages!.Write(System.Text.Encoding.UTF8.GetBytes(line));
        _pages.Flush();
    }

    /// <summary>Called when the game has ended properly.</summary>
    public void Dispose() => _pages?.Dispose();
}
