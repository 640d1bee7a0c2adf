using Torvik.Collectables;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Monetization;
using Torvik.Quests;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A room behind a door that opens with a key. It is filled anew for each visit. Once outside, the player needs another
/// key to come back.
/// </summary>
public sealed class Vault : Component
{
    private const float Size = 16;

    private readonly IDataProperty<int> _index = DataSaveManager.Instance.GetProperty("bonus_cave_index", 0);

    /// <summary>The number of keys that were paid for a visit whose wheel has not been used yet.</summary>
    private readonly IDataProperty<int> _unspentKeys = DataSaveManager.Instance.GetProperty(
        "bonus_cave_unspent_keys",
        0
    );
    private readonly FloatRemoteValue _interstitialDelay = new("bonus_cave_ad_delay", 1.5f)
    {
        Most = AdsConfig.LongestDelay,
    };
    private GameObject? _content;
    private Transform? _wayBack;
    private int _nextTurn;
    private bool _isOpening;

    /// <summary>The place in front of the door.</summary>
    public required UiTrigger Door { get; init; }

    /// <summary>The exit inside the room.</summary>
    public required UiTrigger Exit { get; init; }

    public required Transform Inside { get; init; }
    public required Transform Outside { get; init; }

    /// <summary>The key that opens the door.</summary>
    public required CurrencyNode Key { get; init; }

    /// <summary>The number of keys that the door takes.</summary>
    public IntRemoteValue KeyAmount { get; init; } = new("bonus_cave_keys", 1);

    /// <summary>Seconds until the player can walk through.</summary>
    public required float OpeningTime { get; init; }

    /// <summary>The contents of the room, one for each visit in turn, whichever door the visit begins at.</summary>
    public required IReadOnlyList<Template> Contents { get; init; }

    public Signal OnOpening { get; } = [];

    /// <summary>Raised when the door shuts, because the player is inside or has gone elsewhere.</summary>
    public Signal OnShut { get; } = [];

    /// <summary>Raised when the player has no key.</summary>
    public Signal OnRefused { get; } = [];

    private Vector3 WayBack => (_wayBack.OrNull() ?? Outside).Position;

    private int Turn => Math.Clamp(_index.Value, 0, Contents.Count - 1);

    public bool HasKey => Key.CanAfford(KeyAmount.Value);

    /// <summary>
    /// Takes the key and brings the player in, from whatever door he comes. A player who has fainted in front of the
    /// door keeps his key.
    /// </summary>
    /// <param name="wayBack">The place to which he leaves.</param>
    public void LetIn(PlayerFacade player, Transform wayBack)
    {
        if (player.Health.IsDead)
            return;

        DataSaveManager.Instance.Together(() =>
        {
            Key.Subtract(KeyAmount.Value);
            _unspentKeys.Value = KeyAmount.Value;
        });
        Analytics.Economy.VirtualCurrencyPayment("bonus_cave", "other", 1, KeyAmount.Value, Key.Id);
        _wayBack = wayBack;
        _content = Contents[Turn].Spawn(GameObject, Inside.Position);
        _nextTurn = (Turn + 1) % Contents.Count;
        // If the program ends before the wheel has turned, the player gets a key for another visit, but not the same
        // gems or the same crate again.
        foreach (var prize in _content.GetAllInChildren<ICollectable>(inactive: true))
            prize.Collected += _ => _index.Value = _nextTurn;
        foreach (var crate in _content.GetAllInChildren<AdsChest>(inactive: true))
            crate.RewardSuccessfullyAcquired.Add(() => _index.Value = _nextTurn);
        _content.GetInChildren<WheelOfFortune>(inactive: true)?.OnDrawn.Add(Spend);
        player.Warp(Inside.Position);
        StatisticCounter.Instance?.Report(CollectableTypes.VisitBonusCave);
        AdsConfig.Instance.ShowInterstitial("enter_bonus_cave", _interstitialDelay.Value, showTeaser: true);
    }

    protected override void OnCreate()
    {
        Door.OnSelected.Add(Open);
        Exit.OnSelected.Add(LeaveByPortal);
        GiveBack();
    }

    protected override void OnDestroy()
    {
        Door.OnSelected.Remove(Open);
        Exit.OnSelected.Remove(LeaveByPortal);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        _isOpening = false;
        PlayerFacade.Instance?.Films.Unlock(this);
    }

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;
        var isInside = Vectors.FlatDistance(player.Transform.Position, Inside.Position) < Size;
        if (!_content.Exists())
        {
            // The way back from town leads to the player's last place, but his visit has ended by then.
            if (isInside)
                Leave();
            return;
        }
        if (isInside)
            return;

        _content.Destroy();
        _content = null;
        Spend();
        StatisticCounter.Instance?.Report(CollectableTypes.CompleteBonusLocation);
    }

    /// <summary>Gives keys back if the program ended before the player had turned the wheel of his visit.</summary>
    private void GiveBack()
    {
        if (_unspentKeys.Value == 0)
            return;

        DataSaveManager.Instance.Together(() =>
        {
            Key.Add(_unspentKeys.Value);
            _unspentKeys.Value = 0;
        });
    }

    private void Spend() =>
        DataSaveManager.Instance.Together(() =>
        {
            _unspentKeys.Value = 0;
            _index.Value = _nextTurn;
        });

    private void Open()
    {
        if (_isOpening || PlayerFacade.Instance is not { } player)
            return;
        if (!HasKey)
        {
            OnRefused.Raise();
            return;
        }
        _isOpening = true;
        player.Films.Lock(this);
        OnOpening.Raise();
        Later(OpeningTime, Enter);
    }

    private void Enter()
    {
        _isOpening = false;
        OnShut.Raise();
        if (PlayerFacade.Instance is not { } player)
            return;

        player.Films.Unlock(this);
        LetIn(player, Outside);
    }

    private void LeaveByPortal()
    {
        if (MakePortal.Instance?.Portal(WayBack) != true)
            Leave();
    }

    private void Leave() => PlayerFacade.Instance?.Warp(WayBack);
}
