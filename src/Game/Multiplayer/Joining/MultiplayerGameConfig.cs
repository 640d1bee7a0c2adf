using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>One way to play a match: what it costs, where it takes place, and who meets there.</summary>
public sealed class MultiplayerGameConfig : ConfigAssetWithId
{
    private static readonly PerGame<MultiplayerGameConfig?> Played = new();

    /// <summary>The mode that was chosen last; null if none was chosen yet.</summary>
    public static MultiplayerGameConfig? Active
    {
        get => Played.Value;
        set => Played.Value = value;
    }

    /// <summary>True if a player who is lost in the middle of the match can go on with it.</summary>
    public static bool CanSave => Active is { SaveSession.Value: true };

    /// <summary>Names the mode to servers and in reports, and is the text key of its title.</summary>
    public string GameName { get; set; } = "Test_Room";

    public string DescriptionKey { get; set; } = "Game mode description";

    public string Description => LocalizationController.GetString(DescriptionKey, DescriptionKey);

    /// <summary>The number of players in a match, with a stand-in if one comes.</summary>
    public int RequiredPlayers { get; set; } = 2;

    /// <summary>The number of players that is enough if nobody else comes for a while.</summary>
    public int LeastPlayers
    {
        get => field == 0 ? RequiredPlayers : field;
        set;
    }

    /// <summary>True if players play against each other.</summary>
    public bool IsAgainst { get; set; }

    /// <summary>The number of the map in <see cref="CustomSceneManager.Scenes"/>, from 1 on.</summary>
    public int SceneIndex { get; set; } = 1;

    public CurrencyNode Tickets { get; set; } = null!;

    /// <summary>The price of a match in <see cref="Tickets"/>.</summary>
    public IntRemoteValue RequiredTickets { get; set; } = new("");

    public int Price => RequiredTickets.Value;

    public bool CanAfford => Tickets.CanAfford(Price);

    /// <summary>Met while a match costs nothing; null if every match costs something.</summary>
    public TimedCondition? IsFreeJoinUsed { get; set; }

    public bool CanJoinForFree => IsFreeJoinUsed is { IsMet: true };

    /// <summary>The money that is earned and spent within the match.</summary>
    public CurrencyNode Earnings { get; set; } = null!;

    /// <summary>The rewards that a match can bring.</summary>
    public IReadOnlyList<MatchReward> Reward { get; set; } = [];

    /// <summary>The number of matches that the player has won.</summary>
    public IDataProperty<int> Victories => field ??= DataSaveManager.Instance.GetProperty($"multiplayer_won_{Id}", 0);

    /// <summary>True if an open match of players on the same floor is looked for before a new one is opened.</summary>
    public BoolRemoteValue Matchmaking { get; set; } = new("", defaultValue: true);

    public bool UseMatchmaking => Matchmaking.Value;

    public BoolRemoteValue SaveSession { get; set; } = new("", defaultValue: true);

    /// <summary>True if a bot takes the last place when no player comes.</summary>
    public bool UseBots { get; set; }

    public WindowConfig Window { get; set; } = null!;

    public ConnectingWindow ConnectingWindow => Window.GetWindow<ConnectingWindow>()!;

    public void Activate() => Active = MultiplayerModesConfig.Instance.GetConfig(Id);

    /// <returns>False, with nothing taken, if there are too few tickets.</returns>
    public bool TryPaying()
    {
        if (!CanAfford)
            return false;
        Tickets.Subtract(Price);
        Analytics.Economy.VirtualCurrencyPayment(GameName, "multiplayer", 1, Price, Tickets.Id);
        return true;
    }

    /// <summary>Lets tickets fly to the button that was pressed. None is taken before the match begins.</summary>
    public void ShowPayment(Vector2 button, Action shown)
    {
        if (Price > 0 && TopBarView.TryGetCurrencyLabel(Tickets, out _))
            CurrencyAnimator.PlayReverse(Tickets, button, Price, shown);
        else
            shown();
    }

    /// <summary>Gives the entry price of a match back.</summary>
    /// <param name="price">Null for the free match.</param>
    public void ReturnTickets(int? price)
    {
        if (price is { } tickets)
            Tickets.Add(tickets);
        else
            IsFreeJoinUsed?.ResetTimer();
    }
}

/// <param name="Chance">How likely this reward is, compared with the others.</param>
public sealed record MatchReward(OfferItem Item, int Chance = 1);
