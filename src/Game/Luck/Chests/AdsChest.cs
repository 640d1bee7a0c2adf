using Torvik.Analytics;
using Torvik.Collectables;
using Torvik.Commentary;
using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Mining;
using Torvik.Quests;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>
/// A chest that the player opens for nothing, with money or by watching a film. A chest in a cave is there once, at
/// each difficulty; others fill again after a while.
/// </summary>
public sealed class AdsChest : Component
{
    private const float SecondsToVanish = 2;

    /// <summary>Seconds from the coming of a boss's chest until it opens.</summary>
    private const float SecondsToOpen = 4;
    private const float BossShake = 3;
    private const float BossShakeSeconds = .6f;

    private BoolSaveContextProperty? _isOpened;
    private bool _isOpening;

    /// <summary>The kind, as in "parcel"; it names icon and text.</summary>
    public required string Kind { get; init; }

    public required IReadOnlyList<OfferItem> Loot { get; init; }

    /// <summary>The price; null for a free chest. A price of 0 means that only a film opens it.</summary>
    public CurrencyValue? Price { get; init; }

    /// <summary>A film that opens it; null for none.</summary>
    public IRewardedAd? Film { get; init; }

    /// <summary>Met when it is full again; null for a chest that is there once.</summary>
    public TimedConditionBase? Refill { get; init; }

    /// <summary>True if it is saved for ever that it was opened.</summary>
    public bool IsSaving { get; init; } = true;

    /// <summary>True if it comes down heavily and opens by itself, for nothing.</summary>
    public bool IsBossChest { get; set; }

    public required ChestRewardDropper Dropper { get; init; }
    public required UiTrigger Trigger { get; init; }

    /// <summary>An outline, which shows that there is something in it.</summary>
    public required GameObject Outline { get; init; }

    /// <summary>Raised when the player stands in front of it and sees what is in it.</summary>
    public Signal ChestTriggeredEvent { get; } = [];

    /// <summary>
    /// Raised when the player has the content: something more may fall out. Everything that listeners save then is saved
    /// together with the content.
    /// </summary>
    public Signal RewardSuccessfullyAcquired { get; } = [];

    public ChestOffer Offer
    {
        get
        {
            var cards = Loot.OfType<RandomItems>().FirstOrDefault();
            return new ChestOffer(
                Kind,
                [.. Loot.Select(static item => item.Prize)],
                Price is { } price ? price.Node.CostOf(price.Value) : null,
                Film != null,
                Film is { HasFilm: false },
                [.. Enum.GetValues<Rarity>().Select(rarity => cards?.ChanceOf(rarity) ?? 0)]
            );
        }
    }

    private bool IsFull => !_isOpening && _isOpened is not { Value: true } && Refill is not { IsMet: false };

    public void Open()
    {
        if (Price == null)
            Obtain("free", static () => { });
    }

    public void Pay()
    {
        if (Price is not { Value: > 0 } price)
            return;
        if (price.Node.CanAfford(price.Value))
            Obtain("keys", () => price.Node.Subtract(price.Value));
        else
            InfoMessage.Show(price.Node.NotEnough);
    }

    public void WatchFilm()
    {
        if (Film is not { } film)
            return;
        AdsAnalytics.Reward.SetReward("chest", 1);
        film.Show(null, () => Obtain(film.IsFree ? "free" : "ad", static () => { }), static () => { });
    }

    protected override void OnCreate()
    {
        Trigger.OnSelected.Add(() => ChestPanel.Instance?.Show(this));
        Trigger.OnSelected.Add(ChestTriggeredEvent.Raise);
        Trigger.OnExit.Add(() => ChestPanel.Instance?.Hide(this));
        Trigger.OnTrigger.Add(() => MoveLid(Dropper.Lift));
        Trigger.OnExit.Add(() => MoveLid(Dropper.Close));
        if (Refill != null || !IsSaving)
            return;
        _isOpened = new BoolSaveContextProperty(this, CaveKeys.Of(this, "chest"));
        if (_isOpened.Value)
            GameObject.Destroy();
    }

    protected override void OnStart()
    {
        Look();
        if (Refill != null)
            Every(1, Look);
        if (!IsBossChest)
            return;
        Fall();
        Later(SecondsToOpen, () => Obtain("free", static () => { }));
    }

    protected override void OnEnable() => Price?.Node.Changed += OnPurseChanged;

    protected override void OnDisable()
    {
        Price?.Node.Changed -= OnPurseChanged;
        ChestPanel.Instance?.Hide(this);
    }

    /// <summary>Redraws the price: the player may have bought what he lacked.</summary>
    private void OnPurseChanged(CurrencyNode purse)
    {
        if (IsFull)
            ChestPanel.Instance?.Redraw(this);
    }

    private void Fall()
    {
        if (Get<ArenaChestEffectPlayer>() is not { } effects)
        {
            Shake();
            return;
        }
        effects.OnLanded.Add(Shake);
        effects.Fall();
    }

    private static void Shake() => CameraRig.Main?.Shake(BossShake, BossShakeSeconds);

    /// <summary>Moves the lid, unless the chest is being opened: then the lid stays up.</summary>
    private void MoveLid(Action move)
    {
        if (IsFull)
            move();
    }

    private void Look() => Outline.Active = Trigger.GameObject.Active = IsFull && !IsBossChest;

    /// <summary>Gives the content. If the program is killed, the player has either the chest or its content.</summary>
    private void Obtain(string source, Action pay)
    {
        if (!IsFull)
            return;
        _isOpening = true;
        IReadOnlyList<OfferItem> items = [];
        DataSaveManager.Instance.Together(() =>
        {
            pay();
            _isOpened?.Settle(true);
            Refill?.Use();
            items = [.. Loot.SelectMany(static item => item.Collect())];
            RewardSuccessfullyAcquired.Raise();
        });
        ChestPanel.Instance?.Hide(this);
        GameEvents.ChestOpened(source);
        VoiceEvents.Instance?.ChestOpen();
        StatisticCounter.Instance?.Report(CollectableTypes.OpenChests);
        var given = new Handover(items, null, source == "ad" ? "ad" : "free").Hide();
        Dropper.Drop(items.Select(static item => item.Prize), () => Land(given));
        Look();
    }

    private void Land(Handover given)
    {
        given.Show(CurrencyAnimator.ScreenPoint(Transform.Position));
        // A player who has left the cave by now gets it all the same.
        if (!this.Exists())
            return;
        _isOpening = false;
        if (Refill == null)
            GameObject.Destroy(SecondsToVanish);
        else
            Dropper.Close();
    }
}
