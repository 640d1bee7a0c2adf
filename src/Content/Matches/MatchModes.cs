using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Shop;
using Torvik.Items;
using Torvik.Multiplayer;
using Torvik.Shop;

namespace Torvik.Content.Matches;

/// <summary>The matches of the Night Shift: what is played there, for what, and who leads there.</summary>
[Content]
public static class MatchModes
{
    private const int HoursBetweenFree = 4;

    /// <summary>Seconds that the player waits for others before bots come.</summary>
    private const float LongestPatience = 120;

    /// <summary>The scenes by their numbers in <see cref="MultiplayerGameConfig.SceneIndex"/>.</summary>
    private static readonly string[] Places =
    [
        Matches.ClosingTime.Scene,
        Matches.Neighbours.Scene,
        MatchGround.Key,
        MatchGround.Court,
    ];

    public static MultiplayerModesConfig All =>
        Assets.Asset<MultiplayerModesConfig>(static modes =>
        {
            modes.List = [ClosingTime, Neighbours, Ground, Court];
            modes.Default = ClosingTime;
        });

    /// <summary>The match in which all players are on one side.</summary>
    public static MultiplayerGameConfig ClosingTime =>
        Assets.Asset<MultiplayerGameConfig>(static mode =>
        {
            Fill(mode, Matches.ClosingTime.Mode, FreeClosingTime, place: 1);
            (mode.LeastPlayers, mode.RequiredPlayers) = (2, 3);
        });

    /// <summary>The match of two sides against each other.</summary>
    public static MultiplayerGameConfig Neighbours =>
        Assets.Asset<MultiplayerGameConfig>(static mode =>
        {
            Fill(mode, Matches.Neighbours.Mode, FreeNeighbours, place: 2);
            mode.IsAgainst = true;
        });

    /// <summary>A match for developers: games that open <see cref="MatchGround"/> meet there.</summary>
    public static MultiplayerGameConfig Ground =>
        Assets.Asset<MultiplayerGameConfig>(static mode =>
        {
            Fill(mode, "match_ground", free: null, place: 3);
            mode.RequiredPlayers = 4;
        });

    /// <inheritdoc cref="Ground"/>
    public static MultiplayerGameConfig Court =>
        Assets.Asset<MultiplayerGameConfig>(static mode =>
        {
            Fill(mode, "match_court", free: null, place: 4);
            mode.RequiredPlayers = 4;
        });

    public static TimedCondition FreeClosingTime =>
        Assets.Asset<TimedCondition>(static wait => Fill(wait, Matches.ClosingTime.Mode));

    public static TimedCondition FreeNeighbours =>
        Assets.Asset<TimedCondition>(static wait => Fill(wait, Matches.Neighbours.Mode));

    /// <summary>Leads the player through each match.</summary>
    [Unseen]
    public static GameObject MultiplayerGameStarter() =>
        new("Match")
        {
            new CustomSceneManager { Scenes = Places },
            new BotAvatarController { Names = NightNames.All, Avatars = Portraits.AvatarCount },
            new MultiplayerGame
            {
                Patience = new("match_patience", 20) { Most = LongestPatience },
                PatienceForMore = new("match_patience_for_more", 15) { Most = LongestPatience },
            },
        };

    private static void Fill(MultiplayerGameConfig mode, string name, TimedCondition? free, int place)
    {
        (mode.Id, mode.GameName, mode.DescriptionKey) = (name, name, name + "_text");
        (mode.IsFreeJoinUsed, mode.SceneIndex, mode.UseBots) = (free, place, true);
        (mode.Tickets, mode.Earnings) = (Currencies.Tickets, Currencies.MatchCoins);
        mode.RequiredTickets = new(name + "_tickets", 1) { Least = 0 };
        mode.Matchmaking = new(name + "_matchmaking", defaultValue: true);
        mode.SaveSession = new(name + "_save_session", defaultValue: true);
        mode.Window = ConnectingScreen.SearchWindow;
        mode.Reward =
        [
            new(new CoinsForTheNight(), 6),
            new(new CurrencyItem(Currencies.Tea, 2), 4),
            new(new CurrencyItem(Currencies.Gems, 10), 3),
            new(new CurrencyItem(Currencies.NestEggs, 1), 1),
        ];
    }

    private static void Fill(TimedCondition wait, string mode) =>
        (wait.Id, wait.Seconds) = ($"multiplayer_free_{mode}", HoursBetweenFree * 3600);
}

/// <summary>
/// The coins of a victory: a fifth of what a trip to the highest open floors brings, so that they still buy something
/// there.
/// </summary>
internal sealed record CoinsForTheNight() : OfferItem(1)
{
    private const int Least = 400;

    public override Prize Prize => Now.Prize;

    private static CurrencyItem Now =>
        new(
            Currencies.Coins,
            ShopOffers
                .AllCoins.Where(static sack => sack.IsOnShelf)
                .Select(static sack => sack.Items[0].Amount / 5)
                .Append(Least)
                .Max()
        );

    public override IReadOnlyList<OfferItem> Collect() => Now.Collect();
}
