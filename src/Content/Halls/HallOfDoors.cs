using Oskel;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Sounds;
using Torvik.Content.Town;

namespace Torvik.Content.Halls;

/// <summary>
/// The terrace between town and caves: its halls, the lever that changes them, and how a new one is revealed.
/// </summary>
[Content]
public static class HallOfDoors
{
    /// <summary>The first door of each further hall opens the hall.</summary>
    public static CaveCompletedCondition MiddleHallOpen =>
        Assets.Asset<CaveCompletedCondition>(condition => condition.CaveLoadSettings = CaveList.Records);

    public static CaveCompletedCondition TopHallOpen =>
        Assets.Asset<CaveCompletedCondition>(condition => condition.CaveLoadSettings = CaveList.OldCrown);

    public static GenericCondition MiddleHallRevealed =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "middle_hall_revealed");

    public static GenericCondition TopHallRevealed =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "top_hall_revealed");

    // At the foot of the ivy: players who stop on the seal to read the doors are left in peace.
    private static readonly Vector3 LeverPlace = new(0, 0, -4.5f);
    private static readonly (float X, float Width)[] BetweenDoors = [(0, 5.2f), (-11.6f, 2), (11.6f, 2)];

    private static readonly Color PortalLight = Color.Hex(0x8FE8FF);

    [InScene(MainScene.Key)]
    public static GameObject Mountain() =>
        Terrace(
            new HubAndCondition { Hub = Halls.GroundHall },
            new HubAndCondition
            {
                Hub = Halls.MiddleHall,
                UnlockedCondition = MiddleHallOpen,
                IsCutscenePlayed = MiddleHallRevealed,
            },
            new HubAndCondition
            {
                Hub = Halls.TopHall,
                UnlockedCondition = TopHallOpen,
                IsCutscenePlayed = TopHallRevealed,
            }
        );

    /// <summary>Town and halls go and come together.</summary>
    [InScene(MainScene.Key)]
    public static void Join(SceneParts all) =>
        all.Get<TownAndHub>()
            .Surroundings.AddRange([
                all.Get("Lower Tuppence"),
                all.Get("Town projects"),
                all.Get("Trade"),
                all.Get("People"),
            ]);

    internal static GameObject Terrace(params HubAndCondition[] halls)
    {
        var stairs = IvyStairs.Flights(halls.Length);
        var lever = HallLever.Make(halls.Length, PortalLight);
        lever.Machine.Transform.LocalPosition = LeverPlace;
        var place = new GameObject("Halls", at: new(0, TownPlan.HallHeight, 49.4f))
        {
            stairs,
            lever.Machine,
            Portal(out var portal),
            HallReveal.Cutscene(stairs).Out(out GenericSwitchCutscene cutscene),
            new GameObject("Closed while the halls change", at: new(0, 2, -1.5f))
            {
                new BoxCollider { Size = new(46, 4, 4) }.As(out var barrier),
                LightWall.Make(at: new(0, .3f, -1.8f), PortalLight),
            },
            GameSounds.Portal.ToObject(out var sound),
            CliffFoot(),
            Smoke(-11.6f),
            Smoke(10.1f),
        };
        place.Add(
            new CaveHubSwitch
            {
                Hubs = halls,
                Lever = lever.Lever,
                UiTrigger = lever.Trigger,
                PortalEffect = portal,
                PortalCollider = barrier,
                SwitchSound = sound,
                Cutscene = cutscene,
                BossKilledCelebrationsCondition = TownParties.PartyWasHeld,
            }
        );
        lever.Trigger.GameObject.Add(Guide.OtherHall(place.Need<CaveHubSwitch>()));
        place.Add(DoubleRent.Place(place.Need<CaveHubSwitch>(), out var rent));
        // Nobody changes the rent while he watches a door open.
        place.Add(new KeepersWifeSingleton { Triggers = [rent.GameObject] });
        return new GameObject("Mountain") { new TownAndHub(), place };
    }

    /// <summary>Walls that keep players from walking past the doors to stand behind their signs.</summary>
    private static GameObject CliffFoot()
    {
        var foot = new GameObject("Foot of the cliff", at: new(0, 2, 1.4f));
        foreach (var (x, width) in BetweenDoors)
            foot.Add(new BoxCollider { Centre = new(x, 0, 0), Size = new(width, 4, 3) });
        // The outer doors stand in front of the cliff: these walls close the way round them, and out of the picture.
        foreach (var side in (float[])[-1, 1])
            foot.Add(new BoxCollider { Centre = new(side * 21.2f, 0, -6), Size = new(4.4f, 4, 14) });
        return foot;
    }

    /// <summary>Smoke from the chimney of an office: somebody there has tea.</summary>
    private static GameObject Smoke(float x) =>
        new("Smoke", at: new(x, 13.9f, 3.6f))
        {
            new ParticleSystem
            {
                Loops = true,
                Prewarm = 3,
                Rate = 2.4f,
                Lifetime = (2, 3.2f),
                Speed = (.1f, .4f),
                Gravity = -.9f,
                Wind = new(.5f, 0, 0),
                Size = (.25f, .55f),
                Color = Color.Hex(0xF3ECF4).WithAlpha(.34f),
                Shape = new Engine.Ball { Radius = .12f },
            },
        };

    /// <summary>A cloud of light in front of the doors, behind which the halls change.</summary>
    private static GameObject Portal(out ParticleSystem portal)
    {
        var room = new Vector3(40, 4.5f, 3);
        portal = new ParticleSystem
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 190,
            Lifetime = (.8f, 1.5f),
            Speed = (1.5f, 4),
            Gravity = -2,
            Size = (.9f, 2.2f),
            Color = Color.Hex(0x5FA8CC).WithAlpha(.4f),
            OtherColor = Color.Hex(0xA8D4E8).WithAlpha(.45f),
            Look = new Puff { Added = 0 },
            Shape = new Box(room),
        };
        return new GameObject("Portal", at: new(0, 2.4f, -1))
        {
            portal,
            new GameObject("Sparks")
            {
                new ParticleSystem
                {
                    PlaysAtOnce = false,
                    Loops = true,
                    Rate = 130,
                    Lifetime = (.6f, 1.4f),
                    Speed = (3, 8),
                    Gravity = -4,
                    Size = (.05f, .12f),
                    Color = PortalLight,
                    OtherColor = Color.White,
                    Look = new Puff { Added = 1 },
                    Shape = new Box(room),
                },
            },
        };
    }
}
