using Velmora.DevMode;

namespace Torvik.Shop;

public static class ShopCheats
{
    /// <summary>Closes all boxes and fills them anew, and forgets all films.</summary>
    [DebugWindowProperty("Reset Film Boxes")]
    public static void ResetFilmBoxes() => AdBox.Instance.BeginAnew();

    /// <inheritdoc cref="PromoPanel.ResetTimesOpened"/>
    [DebugWindowProperty("Reset Barnaby's Note")]
    public static void ResetNote() => Game.Current.Scenes.Find<PromoPanel>(inactive: true)?.ResetTimesOpened();

    /// <summary>Copies all remote values of the shop as they are now, for people who want to change them.</summary>
    [DebugWindowProperty("Copy Shop JSON")]
    public static void CopyShop()
    {
        var texts = Assets
            .All<Offer>()
            .Select(static offer => $"offer_{offer.Id}: {offer.GetJson()}")
            .Concat(Assets.All<OffersPack>().Select(static pack => $"pack_{pack.Id}: {pack.GetJson()}"))
            .Append($"redeem_codes: {RedeemCodes.Instance.GetCodesJson()}");
        if (Game.Current.Scenes.Find<RemoteChildOrder>(inactive: true) is { } order)
            texts = texts.Append($"{order.Key}: {RemoteJson.Write(order.HierarchyToData())}");
        InputState.Current.Clipboard.Text = string.Join('\n', texts);
    }
}
