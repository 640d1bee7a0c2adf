using System.Globalization;

namespace Torvik.Monetization;

/// <summary>
/// Says when a film still puts off the next interstitial. The remote list, such as "2;1", has a number of films for
/// each interstitial: once the player has watched that many, further films no longer put it off. Without a list every
/// film does.
/// </summary>
internal sealed class InterstitialsByeCPM
{
    private readonly StringRemoteValue _list = new("rewarded_to_force_interstitial");
    private int[]? _films;

    /// <param name="interstitials">The interstitials that were seen in this run of the game.</param>
    /// <param name="films">The films that were seen in this run of the game.</param>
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
