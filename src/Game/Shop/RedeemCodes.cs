/*
 * Turns a text from the player into items, once for each code. TryRedeem strips whitespace,
 * refuses codes that are already in the saved list, then searches the remote list, for which Known
 * is the fallback. A match is remembered and its reward handed over as free.
 */
namespace Torvik.Shop;

/// <summary>Codes that each give something once. The remote value "redeem_codes" may name others.</summary>
public sealed class RedeemCodes : ConfigAssetSingleton<RedeemCodes>
{
    private readonly IDataProperty<Redeemed> _redeemed = DataSaveManager.Instance.GetProperty(
        "redeemed_codes",
        new Redeemed()
    );
    private JsonRemoteValue<RedeemDataCollection>? _codes;

    public List<RedeemData> Known { get; set; } = [];

    public RewardGiver Giver { get; set; } = null!;

    /// <summary>
    /// Built at first use, so Known must be filled before that: a list assigned later isn't seen.
    /// </summary>
    private RedeemDataCollection Codes =>
        (_codes ??= new("redeem_codes", new RedeemDataCollection { RedeemData = Known })).Value;

    /// <summary>The text of a remote value with the same codes.</summary>
    public string GetCodesJson() => RemoteJson.Write(Codes);

    public RedeemStatus TryRedeem(string text)
    {
        var code = WithoutSpaces(text);
        if (_redeemed.Value.Codes.Exists(IsCode))
            return RedeemStatus.UsedBefore;

        var found = Codes.RedeemData.Find(one => IsCode(one.Code));
        // An entry whose Code is empty would match blank input, so the length is checked too. A
        // reward that yields no items also counts as unknown, and its code stays unused.
        if (code.Length == 0 || found?.Reward.Read(found.Code) is not { Items: { Count: > 0 } reward })
            return RedeemStatus.Unknown;

        DataSaveManager.Instance.Together(() =>
        {
            _redeemed.Value.Codes.Add(code);
            _redeemed.Save();
            var items = reward.SelectMany(static item => item.Collect()).ToList();
            new Handover(items, Giver, "free").Show();
        });
        return RedeemStatus.Accepted;

        // Both sides lose their spaces, so "gold rush" matches "GoldRush".
        bool IsCode(string other) => code.Equals(WithoutSpaces(other), StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Removes spaces: players may write a code in several words.</summary>
    private static string WithoutSpaces(string text) => string.Concat(text.Split());

    public sealed class Redeemed
    {
        public List<string> Codes { get; set; } = [];
    }
}

public sealed class RedeemDataCollection
{
    public List<RedeemData> RedeemData { get; set; } = [];
}

public sealed class RedeemData
{
    public string Code { get; set; } = "";
    public OfferData Reward { get; set; } = new();
}
