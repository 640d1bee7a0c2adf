using Torvik.Commentary;
using Torvik.Economy;

namespace Torvik.Collectables;

/// <summary>Coins, gems, tea: things of which the player has a number.</summary>
public sealed class CurrencyCollectable : GenericCollectable
{
    public required CurrencyNode CurrencyNode { get; set; }

    public int Amount { get; set; } = 1;

    /// <summary>
    /// True if it can be taken at once; otherwise only after <see cref="GenericCollectable.Restore"/>.
    /// </summary>
    public bool AutoEnable { get; set; } = true;

    public void Override(CurrencyNode currency, int amount) => (CurrencyNode, Amount) = (currency, amount);

    protected override void OnAppear()
    {
        if (AutoEnable)
            base.OnAppear();
    }

    protected override void OnCollect()
    {
        CurrencyNode.AddWithAnimation(Amount, Transform.Position);
        Analytics.Economy.CurrencyAccrual(CurrencyNode.Id, Amount, "free");
        VoiceEvents.Instance?.PickedCurrencyCollectable();
    }
}
