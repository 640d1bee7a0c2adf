using Torvik.Economy;

namespace Torvik.Town.Healing;

/// <summary>
/// Gives the player the tea that the nurse has made since his last visit. The <see cref="EnergyLabel"/> beside it shows
/// how much that is.
/// </summary>
public sealed class Kettle : Component
{
    /// <summary>The cups that are ready.</summary>
    public required EnergyNode Brew { get; init; }
    public required CurrencyNode Tea { get; init; }
    public required Button TakeButton { get; init; }

    protected override void OnEnable()
    {
        TakeButton.Clicked.Add(Take);
        Brew.Changed += Redraw;
        Redraw();
    }

    protected override void OnDisable()
    {
        TakeButton.Clicked.Remove(Take);
        Brew.Changed -= Redraw;
    }

    private void Redraw() => TakeButton.IsInteractable = Brew.Value > 0;

    private void Take()
    {
        if (Brew.Value is not (> 0 and var cups))
            return;

        DataSaveManager.Instance.Together(() =>
        {
            Brew.Spend(cups);
            Tea.AddWithAnimation(cups, TakeButton.Rect.Middle);
        });
        Analytics.Economy.CurrencyAccrual(Tea.Id, cups, "free");
    }
}
