namespace Torvik.Shop;

/// <summary>Offers of which one lies on the shelf, chosen by chance until the next renewal.</summary>
public sealed class OffersPack : ConfigAssetWithId
{
    private IDataProperty<int>? _saved;

    public IReadOnlyList<Offer> Offers { get; set; } = [];

    /// <summary>Null for an empty pack.</summary>
    public Offer? Current => Saved.Value >= 0 && Saved.Value < Offers.Count ? Offers[Saved.Value] : Choose();

    private IDataProperty<int> Saved => _saved ??= DataSaveManager.Instance.GetProperty(Id, -1);

    /// <summary>Another one, where there is another one.</summary>
    /// <param name="beside">What lies on the same shelf: nobody needs the same thing twice there.</param>
    public Offer? Choose(IReadOnlyCollection<Offer>? beside = null)
    {
        if (Offers.Count == 0)
            return null;
        var others = Enumerable.Range(0, Offers.Count).Where(index => index != Saved.Value).ToList();
        var fresh = others.FindAll(index =>
            beside?.Any(other => other.Prizes[0].Icon == Offers[index].Prizes[0].Icon) != true
        );
        Saved.Value =
            fresh.Count > 0 ? Dice.Pick(fresh)
            : others.Count > 0 ? Dice.Pick(others)
            : 0;
        Offers[Saved.Value].Refill();
        return Offers[Saved.Value];
    }
}
