namespace Torvik.Shop;

/// <summary>Stops the time of bought boosts, also of those that are bought during the stop.</summary>
internal sealed class RestingBoosts
{
    /// <summary>A pause that is longer than any frame: the game was minimised, or the machine has slept.</summary>
    private static readonly TimeSpan Absence = TimeSpan.FromSeconds(1);

    private readonly Dictionary<BoostOffer, TimeSpan> _left = [];

    /// <summary>Gives back the time that has passed since the last call.</summary>
    public void Hold()
    {
        foreach (var boost in ShopShelves.Instance.Boosts)
        {
            if (_left.TryGetValue(boost, out var left))
                boost.TimeLeft = left;
            else if (boost.IsActive)
                _left[boost] = boost.TimeLeft;
        }
    }

    /// <summary>
    /// Lets the time go on. Call it in each frame: time that passed without any frames is given back.
    /// </summary>
    public void LetGoOn()
    {
        foreach (var boost in ShopShelves.Instance.Boosts)
        {
            if (_left.Remove(boost, out var left) && left - boost.TimeLeft > Absence)
                boost.TimeLeft = left;
            if (boost.IsActive)
                _left[boost] = boost.TimeLeft;
        }
    }
}
