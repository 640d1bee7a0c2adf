using System.Globalization;

namespace Torvik.Monetization;

/// <summary>
/// How many films a player has to watch before each interstitial so that the next film no longer puts it off, such as
/// "2;1". Without a list every film does.
/// </summary>
internal sealed class InterstitialsByeCPM
{
    private readonly StringRemoteValue _list = new("rewarded_to_force_interstitial");
    private int[]? _films;

    /// <param name="interstitials">Seen in this run of the game.</param>
    /// <param name="films">The same of films.</param>
    public bool ResetsInterstitialsDelay(int interstitials, int films)
    {
        _films ??=
        [
            .. _list
                .Value.Split(';')
                .Select(static part =>
                    int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : -1
                )
                .Where(static count => count >= 0),
        ];
        return interstitials >= _films.Length || films < _films[interstitials];
    }
}
