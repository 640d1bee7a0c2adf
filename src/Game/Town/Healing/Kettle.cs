using Torvik.Economy;
using Torvik.Localization;

namespace Torvik.Town.Healing;

/// <summary>Shows what the nurse has brewed since the last visit, and gives it away.</summary>
public sealed class Kettle : Component
{
    private const float SecondsBetweenLooks = .5f;

    /// <summary>Cups that are ready.</summary>
    public required EnergyNode Brew { get; init; }
    public required CurrencyNode Tea { get; init; }

    public required Label CupsText { get; init; }

    /// <summary>Says when the next cup is ready.</summary>
    public required Label TimeText { get; init; }
    public required Button TakeButton { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        TakeButton.Clicked.Add(Take);
        Redraw();
        Every(SecondsBetweenLooks, Redraw, real: true);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TakeButton.Clicked.Remove(Take);
    }

    private void Redraw()
    {
        CupsText.Text = $"{Brew.Value}/{Brew.Capacity.Value}";
        TimeText.Text = Brew.IsFull
            ? LocalizationController.GetString("kettle_full")
            : $"<sprite name=clock> {TextFormatter.FormatTime(Brew.TimeLeftToRestore)}";
        TakeButton.IsInteractable = Brew.Value > 0;
    }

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
        Redraw();
    }
}
