using Torvik.Economy;
using Torvik.Quests;
using Torvik.StandingStill;

namespace Torvik.Town.Buildings;

/// <summary>
/// A board at which the player pays for a building bit by bit, by standing there. If he walks away, he keeps the rest
/// of his money. Payments are never lost.
/// </summary>
public sealed class BuildingFund : Component
{
    /// <summary>The number of payments for the whole price. Each is saved before the next.</summary>
    private const int Payments = 10;
    private const float SecondsBetween = .16f;

    /// <summary>
    /// Seconds after the first payment: a player who only stopped there sees where his coins go, and can walk on.
    /// </summary>
    private const float SecondsToThink = 1;
    private const int CoinsInFlight = 4;

    /// <summary>Seconds until the last coins have arrived.</summary>
    private const float SecondsToArrive = .5f;

    /// <summary>Seconds in which the board vanishes while the building rises.</summary>
    private const float SecondsToVanish = .35f;
    private const float Speck = .02f;

    private IDataProperty<int> _paid = null!;
    private float _untilNext;
    private bool _hasThought;

    public required Building Building { get; init; }
    public required int Price { get; init; }
    public required CurrencyNode Currency { get; init; }

    /// <summary>The place in which the player pays.</summary>
    public required UiTrigger Place { get; init; }

    /// <summary>The price that is still missing.</summary>
    public required Label PriceText { get; init; }

    /// <summary>The paper to which coins fly; it gives way a little at each payment.</summary>
    public required Transform Paper { get; init; }

    public int Missing => Math.Max(0, Price - _paid.Value);

    protected override void OnCreate()
    {
        _paid = DataSaveManager.Instance.GetProperty($"{Building.IsBuiltCondition.DataKey}_paid", 0);
        Write();
    }

    /// <summary>Finishes the building if the price has fallen below what was already paid.</summary>
    protected override void OnStart()
    {
        if (Missing == 0 && !Building.IsBuilt)
            Building.Build();
    }

    protected override void OnFrame()
    {
        _untilNext -= Time.Delta;
        if (PlayerUiTriggerInteractor.Instance is not { } player || player.CurrentTrigger != Place)
        {
            _hasThought = false;
            return;
        }
        // Behind a screen the player could neither see his coins go nor walk away.
        if (!player.IsInSight)
            _untilNext = SecondsToThink;
        if (_untilNext > 0 || Missing == 0)
            return;

        // A player who has only taken a step aside goes on paying once he stands still again.
        if (player.CurrentState == PlayerUiTriggerInteractor.State.None)
            player.Selecting();
        if (player.CurrentState != PlayerUiTriggerInteractor.State.Selected)
            return;

        _untilNext = _hasThought ? SecondsBetween : SecondsToThink;
        _hasThought = true;
        var amount = Math.Min(Math.Min(Missing, Currency.Value), (Price + Payments - 1) / Payments);
        if (amount > 0)
            Pay(amount);
    }

    private void Pay(int amount)
    {
        DataSaveManager.Instance.Together(
            () =>
            {
                CurrencyAnimator.PlayReverse(
                    Currency,
                    CurrencyAnimator.ScreenPoint(Paper.Position),
                    Currency.ToDisplay(amount),
                    mostIcons: CoinsInFlight
                );
                Currency.Subtract(amount);
                _paid.Value += amount;
                if (Missing == 0)
                    Building.IsBuiltCondition.SetMetStatus(true);
            },
            waits: false
        );
        Write();
        Paper.ShakeScale(.2f, strength: .12f);
        if (Missing > 0)
            return;

        var id = Building.IsBuiltCondition.DataKey;
        Analytics.Economy.VirtualCurrencyPayment(id, "building", 1, Price, Currency.Id);
        Analytics.GameEvents.BuildingAdded(id);
        StatisticCounter.Instance?.Report(CollectableTypes.BuildInTown);
        Later(SecondsToArrive, Building.BuildWithoutSaving);
        Transform.ScaleTo(Speck, SecondsToVanish).SetDelay(SecondsToArrive).SetEase(Ease.InBack);
    }

    private void Write() => PriceText.Text = Currency.Write(Missing);
}
