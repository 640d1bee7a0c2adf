/*
 * Puts the scene of the co-op match together from methods marked InScene. Match does most of it:
 * it builds the market first, takes the till and the entrance's timeline out of it, and gives them
 * to the fights, the tools and the night's display. Screens are built beside the parts that drive
 * them, so the out values of MatchMoments and MatchHud link a screen to its component.
 */
using Torvik.Combat;
using Torvik.Content.Guidance;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Multiplayer;
using Torvik.Shop;

namespace Torvik.Content.Matches;

/// <summary>
/// The co-op match: games that open it meet at the till. <c>--scene "Closing Time"</c>, as often as you like.
/// </summary>
[Content]
public static class ClosingTime
{
    public const string Scene = "Closing Time";

    /// <summary>The text key of its name and its end; games meet under it.</summary>
    public const string Mode = "closing_time";

    /// <summary>The place of bosses' bars, below the waves.</summary>
    private const float BossBars = 150;

    [InScene(Scene)]
    [Unseen]
    public static IEnumerable<GameObject> Surroundings() => MatchCourse.Surroundings(BossBars);

    [InScene(Scene)]
    public static GameObject Night() => new("Night") { new SceneLight { Look = MatchLooks.Night } };

    /// <summary>The colour of the one side, for everybody who is here to help.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Colors() =>
        new("Team colors") { new TeamColorManager { Colors = [new(0, Color.Hex(0xFFB45A))] } };

    [InScene(Scene)]
    [Unseen]
    public static GameObject News() => Notes.Note();

    [InScene(Scene)]
    [Unseen]
    public static GameObject Match()
    {
        var market = ClosingTimeMarket.Market();
        // The first NexusBuilding in the market is the till that enemies head for, so the market
        // has to hold one, or the index throws.
        var till = market.GetAllInChildren<NexusBuilding>()[0];
        var fights = ClosingTimeFights.Build(
            till.Transform,
            market.Find(MarketGates.EntrancePath)!.Need<TimelinePlayer>()
        );
        // Fights puts its controller into the "Waves" child, so it is found by a search and not on
        // the root.
        var waves = fights.GetInChildren<WavesController>()!;
        var opening = MatchMoments.Opening(Mode, out var banner);
        var hud = MatchHud.Build(out var view);
        var alarm = MatchMoments.Alarm("till", out var warning);
        // The warning hangs on the till itself, which is already part of the market and comes into
        // the scene with it.
        till.GameObject.Add(new GameObject("Warning") { new NexusProximityWarningSystem { Alarm = warning } });
        var back = MatchMoments.BackIn(out var counter);
        // MatchCourse gets the waves' view as a function, so a call reads the state of that moment
        // and not the one at building. ClosingTimeNight gets the same controller, which keeps both
        // on one source.
        return new GameObject("Closing Time")
        {
            market,
            RockFields.Effects(),
            fights,
            SharedTools.Build(till.Need<LegacyHealth>(), market.GetAllInChildren<NexusDefender>()),
            BotPlaces.OfClosingTime(market),
            new GameObject("Entrance") { new MultiplayerMapLoader { Config = MatchModes.ClosingTime } },
            MatchCourse.Build(
                ClosingTimePlan.Starts,
                () => waves.View,
                new CoopNetworkMapBehaviour(),
                new CoopNetworkMapEndInvoker(),
                new NexusManager()
            ),
            new BoostsManager(),
            new FirstLook { Place = market, Opening = banner },
            new ClosingTimeNight
            {
                Waves = waves,
                Till = till,
                Market = market,
                Hud = view,
                Back = counter,
            },
        }[
            opening,
            hud,
            alarm,
            back,
            MatchShopScreens.Tools(TradeScreens.CloseButton(), SharedTools.All),
            MatchHud.Purse()
        ];
    }
}
