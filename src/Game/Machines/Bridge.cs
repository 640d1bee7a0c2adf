using Oskel;
using Torvik.Commentary;
using Torvik.Economy;
using Torvik.HardMode;
using Torvik.Mining;
using Torvik.Monetization;
using Torvik.Quests;

namespace Torvik.Machines;

/// <summary>
/// A bridge that the player pays for once in each difficulty. Until then its ruin hangs there, and he can't get by.
/// </summary>
public sealed class Bridge : Component, IPaidMachine
{
    /// <summary>Seconds in which it unrolls from bank to bank.</summary>
    private const float BuildTime = 1.1f;
    private const float Rolled = .04f;
    private const float Rumble = 1.4f;

    private static readonly PerGame<Bridge?> Current = new();

    private BoolSaveContextProperty _isBuilt = null!;

    /// <summary>The bridge that the player reached last.</summary>
    public static Bridge? CurrentBridge => Current.Value.OrNull();

    public required CurrencyNode Coins { get; init; }

    /// <summary>
    /// The price in coins, for each difficulty from the easiest. Below 0 the bridge is there from the start.
    /// </summary>
    public required IReadOnlyList<IntRemoteValue> BuildCosts { get; init; }

    /// <summary>The price in gems, for players without enough coins.</summary>
    public required IntRemoteValue BuildCurrencyCost { get; init; }

    public required RewardedAdConfig VideoAdConfig { get; init; }

    /// <summary>
    /// The remains of the old bridge, with a barrier and the place to pay. They are only there until the new one is
    /// built.
    /// </summary>
    public required GameObject NotBuilt { get; init; }

    /// <summary>The new bridge. It unrolls along its z, from its origin.</summary>
    public required GameObject Deck { get; init; }

    /// <summary>The price, on the board beside the bridge.</summary>
    public required Label PriceText { get; init; }

    public ParticleSystem? Dust { get; init; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; init; }

    public event Action? Built;

    public bool IsBuilt => _isBuilt.Value;

    /// <summary>The time at which the player paid for it in this visit.</summary>
    [Runtime]
    public double BuiltAt { get; private set; } = double.NegativeInfinity;

    string IPaidMachine.Kind => "bridge";

    public int Cost => MachinePrices.Discounted(FullCost);

    public int GemCost => BuildCurrencyCost.Value;

    /// <summary>True if the player has enough coins for it.</summary>
    public bool CanAfford => Coins.CanAfford(Cost);

    private int FullCost => BuildCosts[Math.Min(HardModeController.Level, BuildCosts.Count - 1)].Value;

    /// <summary>Called when the player stands in front of the bridge.</summary>
    public void SetCurrentBridge()
    {
        Current.Value = this;
        ShowPrice();
        VoiceEvents.Instance?.BridgeMet();
    }

    void IPaidMachine.Work() => Build();

    public void Build()
    {
        if (IsBuilt)
            return;

        _isBuilt.Settle(true);
        BuiltAt = Time.Now;
        Show();
        Deck.Transform.LocalScale = new(1, 1, Rolled);
        Deck.Transform.ScaleTo(Vector3.One, BuildTime).SetEase(Ease.OutBack);
        Dust.OrNull()?.Play();
        Sound.OrNull()?.PlaySound();
        CameraRig.Main?.Shake(Rumble, .5f);
        VoiceEvents.Instance?.BridgeBuild();
        StatisticCounter.Instance?.Report(CollectableTypes.BuiltBridges);
        Built?.Invoke();
    }

    /// <summary>Takes the bridge down again, until it is paid for.</summary>
    public void TemporaryUnBuild()
    {
        _isBuilt.Settle(false);
        Show();
    }

    protected override void OnCreate()
    {
        _isBuilt = new BoolSaveContextProperty(this, CaveKeys.Of(this, "bridge"));
        if (!IsBuilt && FullCost < 0)
            _isBuilt.Settle(true);
        ShowPrice();
        Show();
    }

    private void ShowPrice() => PriceText.Text = Coins.Write(Cost);

    private void Show()
    {
        NotBuilt.Active = !IsBuilt;
        Deck.Active = IsBuilt;
    }
}
