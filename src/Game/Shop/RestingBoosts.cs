namespace Torvik.Shop;

/// <summary>Lets the time of bought boosts stand still, also of those that are bought meanwhile.</summary>
internal sealed class RestingBoosts
{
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

    public void LetGoOn() => _left.Clear();
}
