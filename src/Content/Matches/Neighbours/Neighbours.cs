/*
 * Assembles the scene of a match between two teams, each with its own garden. The methods marked
 * InScene(Scene) return the objects for it. Match builds the street first, then banners and HUD,
 * and passes what it gets through out parameters to the components that use them; Boil and Course
 * are its helpers. Team, colour and side come from Garden.Both throughout, so that colours,
 * cameras and spawn points agree on who lives where.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Cameras;
using Torvik.Content.Guidance;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Multiplayer;
using Torvik.Shop;

namespace Torvik.Content.Matches;

/// <summary>
/// The match against each other: games that open it meet in the street. <c>--scene "Neighbours"</c>, twice.
/// </summary>
[Content]
public static class Neighbours
{
    public const string Scene = "Neighbours";

    /// <summary>The text key of its name and its end; games meet under it.</summary>
    public const string Mode = "neighbours";

    private const float BossBars = 132;

    [InScene(Scene)]
    [Unseen]
    public static IEnumerable<GameObject> Surroundings() => MatchCourse.Surroundings(BossBars);

    /// <summary>
    /// NeighboursStreet.Street shades the ground from the sun direction of this same look, so a
    /// change of look has to be made in both places.
    /// </summary>
    [InScene(Scene)]
    public static GameObject Sunday() => new("Sunday") { new SceneLight { Look = MatchLooks.Sunday } };

    [InScene(Scene)]
    [Unseen]
    public static GameObject Colors() =>
        new("Team colors")
        {
            new TeamColorManager
            {
                Colors = [.. Garden.Both.Select(static garden => new ColorTeamPair(garden.Team, garden.Color))],
            },
        };

    /// <summary>Enemies come from the other garden, so each side sees a little farther that way.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Views()
    {
        // Garden.Side gives the sign: -1 puts across at .46, 1 at .54.
        const float Aside = .04f;

        var views = new GameObject("Views");
        var cameras = new List<VirtualCamera>();
        foreach (var garden in Garden.Both)
        {
            var name = $"Player camera of team {garden.Team}";
            var view = GameplayCameras.PlayerCamera(name, out var camera, across: .5f + Aside * garden.Side);
            // Both cameras start switched off. The activator that gets the list sits on the
            // parent, which stays active.
            view.Active = false;
            views.Add(view);
            cameras.Add(camera);
        }
        views.Add(new TeamCameraActivator { Cameras = cameras });
        return views;
    }

    [InScene(Scene)]
    [Unseen]
    public static GameObject News() => Notes.Note();

    [InScene(Scene)]
    [Unseen]
    public static GameObject Match()
    {
        var street = NeighboursStreet.Street();
        var opening = MatchMoments.Opening(Mode, out var banner);
        var hud = MatchHud.Build(out var view);
        var alarm = MatchMoments.Alarm("stove", out var warning);
        var back = MatchMoments.BackIn(out var counter);
        // The stoves are found by searching the finished street, so it has to be built before this
        // loop. Both share the one warning made above, but each gets its own steam and hiss, and
        // Boil must run before the kettle that receives them.
        foreach (var stove in street.GetAllInChildren<NexusBuilding>())
        {
            stove.GameObject.Add(new GameObject("Warning") { new NexusProximityWarningSystem { Alarm = warning } });
            stove.GameObject.Add(Boil(out var steam, out var hiss));
            stove.GameObject.Add(new BoilingKettle { Steam = steam, Sound = hiss });
            stove.GameObject.Add(new Firewood());
        }
        return new GameObject("Neighbours")
        {
            street,
            BotPlaces.OfNeighbours(street),
            RockGuards.Build(),
            RockFields.Effects(),
            new GameObject("Nexuses") { new NexusManager() },
            new GameObject("Entrance") { new MultiplayerMapLoader { Config = MatchModes.Neighbours } },
            Course(),
            new BoostsRest(),
            new FirstLook { Place = street, Opening = banner },
            new NeighboursSunday
            {
                Street = street,
                Hud = view,
                Back = counter,
            },
        }[
            opening,
            hud,
            MatchHud.Purse(),
            alarm,
            back,
            MatchShopScreens.Temps(TempWages.Agency, TradeScreens.CloseButton()),
            MatchShopScreens.Tools(TradeScreens.CloseButton())
        ];
    }

    /// <summary>The steam of the kettle, which flies in all directions.</summary>
    private static GameObject Boil(out ParticleSystem steam, out OskelSoundSourceCompatibilityWrapper hiss) =>
        new("Boiling over", at: StoveModels.KettlePlace)
        {
            new ParticleSystem
            {
                // Nothing plays until the holder of the out parameter starts it. The bursts come
                // to 60 + 40 + 30 = 130 particles, the last at 1 second, when the first still live
                // because the shortest lifetime is 1.2; MaxCount must therefore stay at 130 or
                // more.
                PlaysAtOnce = false,
                Bursts = [new(0, 60), new(.5f, 40), new(1, 30)],
                Duration = 1.2f,
                Shape = new Ring(2),
                Lifetime = (1.2f, 2.6f),
                Speed = (7, 13),
                Drag = 1.6f,
                Gravity = 1.2f,
                Size = (1.4f, 2.8f),
                SizeOverLife = static age => .5f + age,
                Color = Stoves.Vapour,
                MaxCount = 140,
            }.As(out steam),
            GameSounds.Fireball.ToObject(out hiss, reach: 60),
        };

    /// <summary>A player who comes goes to the side with fewer people, and begins in its garden.</summary>
    private static GameObject Course()
    {
        // Two starts in two gardens make four spawn points. Their teams are set below from the
        // sign of x: at x = -27 only a Side of -1 gives a product above 0. A start at x = 0 would
        // match neither garden, and the lookup would fail.
        var course = MatchCourse.Build(
            NeighboursPlan.Starts.SelectMany(static start => Garden.Both.Select(garden => garden.At(start))),
            parts: [new PvpNetworkMapBehaviour(), new PvpNetworkMapEndInvoker(), new StreetWisdom()]
        );
        // The course must contain a GameStateController, since its absence is not handled here.
        course.GetInChildren<GameStateController>()!.GameObject.Add(new SetupPvpNetworkPlayer());
        // No player wakes next door.
        foreach (var start in course.GetAllInChildren<PlayerSpawnPoint>())
            start.Team = Array.Find(Garden.Both, garden => garden.Side * start.Transform.LocalPosition.X > 0)!.Team;
        return course;
    }
}
