using Torvik.Commentary;
using Torvik.Economy;

namespace Torvik.Collectables;

/// <summary>Coins, gems, tea: whatever the player owns by the number.</summary>
public sealed class CurrencyCollectable : GenericCollectable
{
    public required CurrencyNode CurrencyNode { get; set; }

    public int Amount { get; set; } = 1;

    /// <summary>Otherwise it can be taken only after <see cref="GenericCollectable.Restore"/>.</summary>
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
