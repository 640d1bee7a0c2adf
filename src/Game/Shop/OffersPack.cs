namespace Torvik.Shop;

/// <summary>
/// A group of offers, one of which is for sale. It is chosen at random until the next renewal. The remote value
/// "pack_id", a <see cref="CardData"/>, may describe other offers in their place.
/// </summary>
public sealed class OffersPack : ConfigAssetWithId
{
    private IDataProperty<int>? _saved;
    private JsonRemoteValue<CardData>? _remote;
    private CardData? _known;
    private IReadOnlyList<Offer> _offers = [];
    private IReadOnlyList<Offer> _remoteOffers = [];

    [Authored]
    public IReadOnlyList<Offer> Offers
    {
        get
        {
            var data = (_remote ??= new JsonRemoteValue<CardData>($"pack_{Id}", new CardData())).Value;
            if (data != _known)
                (_known, _remoteOffers) = (data, [.. data.Offers.Take(data.OffersCount).Select(Make).OfType<Offer>()]);
            return _remoteOffers.Count > 0 ? _remoteOffers : _offers;
        }
        set => _offers = value;
    }

    /// <summary>
    /// The payment for offers that a remote value describes; null if other code takes care of the payment.
    /// </summary>
    public OfferPaymentMethod? PaymentMethod { get; set; }

    /// <summary>The offer that is for sale; null for an empty pack.</summary>
    public Offer? Current =>
        Saved.Value >= 0 && Saved.Value < Offers.Count && !IsOutdated(Offers[Saved.Value])
            ? Offers[Saved.Value]
            : Choose();

    private IDataProperty<int> Saved => _saved ??= DataSaveManager.Instance.GetProperty(Id, -1);

    /// <inheritdoc cref="Offer.GetJson"/>
    public string GetJson() =>
        RemoteJson.Write(
            new CardData { Offers = [.. Offers.Select(static offer => offer.Data)], OffersCount = Offers.Count }
        );

    /// <summary>Chooses another offer, if there is one.</summary>
    /// <param name="beside">Other offers on the same shelf: the same thing should not be there twice.</param>
    public Offer? Choose(IReadOnlyCollection<Offer>? beside = null)
    {
        if (Offers.Count == 0)
            return null;
        var all = Enumerable.Range(0, Offers.Count).Where(index => Offers[index].IsOnShelf).ToList();
        var wanted = all.FindAll(index => Offers[index].IsWanted);
        var others = (wanted.Count > 0 ? wanted : all).FindAll(index => index != Saved.Value);
        var fresh = others.FindAll(index =>
            beside?.Any(other => other.Prizes[0].Icon == Offers[index].Prizes[0].Icon) != true
        );
        Saved.Value =
            fresh.Count > 0 ? Dice.Pick(fresh)
            : others.Count > 0 ? Dice.Pick(others)
            : Math.Clamp(Saved.Value, 0, Offers.Count - 1);
        Offers[Saved.Value].Refill();
        return Offers[Saved.Value];
    }

    /// <summary>
    /// Whether an offer should be replaced: it is no longer sold, or the player doesn't want it, but something else. An
    /// offer that was bought stays in its place until the next renewal.
    /// </summary>
    private bool IsOutdated(Offer offer) => !IsSought(offer) && offer.Left != 0 && Offers.Any(IsSought);

    private static bool IsSought(Offer offer) => offer.IsOnShelf && offer.IsWanted;

    /// <returns>Null for a description that can't be used, or that would give the offer away for nothing.</returns>
    private Offer? Make(OfferData data, int number)
    {
        var id = $"{Id}_{number}";
        if (data.Read(id) is not { Items: { Count: > 0 } items } contents)
            return null;
        if (PaymentMethod is OfferPaymentIngameCurrency && contents.Price is not > 0)
        {
            GameLog.Current.Warning($"The description of '{id}' is left out: it has no price.");
            return null;
        }

        var offer = new Offer
        {
            Id = id,
            Title = items[0].Prize.Name,
            Icon = contents.Icon,
            Items = items,
            Price = contents.Price ?? 0,
            Limit = 1,
        };
        if (PaymentMethod != null)
            offer.Payment = PaymentMethod;
        return offer;
    }
}

/// <summary>The offers of a pack, in the form of a remote value.</summary>
public sealed class CardData
{
    public List<OfferData> Offers { get; set; } = [];

    /// <summary>The number of offers that count, from the first on.</summary>
    public int OffersCount { get; set; } = int.MaxValue;
}
