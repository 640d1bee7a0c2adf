namespace Torvik.Shop;

/// <summary>Lets the time of bought boosts stand still, also of those that are bought meanwhile.</summary>
internal sealed class RestingBoosts
{
    /// <summary>Longer than any frame: the game was minimised, or the machine has slept.</summary>
    private static readonly TimeSpan Absence = TimeSpan.FromSeconds(1);

    private readonly Dictionary<BoostOffer, TimeSpan> _left = [];

    /// <summary>Gives back what has gone by since the last call.</summary>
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

    /// <summary>To be called in each frame: what went by without any is given back.</summary>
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
