using Oskel;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Caves;
using Torvik.Content.Models;
using Torvik.Content.Places;
using Torvik.Content.Sounds;
using Torvik.World;

namespace Torvik.Content.Halls;

/// <summary>The terrace between town and caves: its halls, the lever that changes them, and how a new one is revealed.</summary>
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

    /// <summary>Nothing is revealed while the town still celebrates a victory.</summary>
    public static CelebrationsCondition CelebrationsOver =>
        Assets.Asset<CelebrationsCondition>(condition => condition.DataKey = "celebrations_over");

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

    internal static GameObject Terrace(params HubAndCondition[] halls)
    {
        var stairs = IvyStairs.Flights(halls);
        var place = new GameObject("Halls", at: new(0, TownPlan.HallHeight, 49.4f))
        {
            stairs,
            Lever(halls.Length, out var lever, out var trigger),
            Portal(out var portal),
            HallReveal.Cutscene(stairs).Out(out GenericSwitchCutscene cutscene),
            new GameObject("Closed while the halls change", at: new(0, 2, -1.5f))
            {
                new BoxCollider { Size = new(46, 4, 4) }.As(out var barrier),
            },
            GameSounds.Portal.ToObject(out var sound),
        };
        place.Add(
            new CaveHubSwitch
            {
                Hubs = halls,
                Lever = lever,
                UiTrigger = trigger,
                PortalEffect = portal,
                PortalCollider = barrier,
                SwitchSound = sound,
                Cutscene = cutscene,
                BossKilledCelebrationsCondition = CelebrationsOver,
            }
        );
        return new GameObject("Mountain") { new TownAndHub(), place };
    }

    private static GameObject Lever(int positions, out GenericLever lever, out UiTrigger trigger)
    {
        const float Size = 1.3f;

        var stick = new GameObject("Stick", at: CaveMachines.LeverHandlePlace)
        {
            new MeshRenderer { Model = CaveMachines.LeverHandle },
        };
        lever = new GenericLever
        {
            StatesCount = positions,
            LeverStick = stick,
            MinRotation = new(0, 0, -42),
            MaxRotation = new(0, 0, 42),
        };
        trigger = new UiTrigger { RestartOnSelected = true };
        return new GameObject("Lever", at: new(0, 0, -6.4f), turn: new(0, 180, 0), size: new(Size))
        {
            new MeshRenderer { Model = CaveMachines.Lever },
            stick,
            lever,
            new ContactShade { Radius = 1.2f },
            new GameObject("Foot")
            {
                new CapsuleCollider { Radius = .5f, Height = 2 },
            },
            new GameObject("Reach")
            {
                new SphereCollider { Radius = 1.7f, IsTrigger = true },
                trigger,
            },
            new GameObject("Glow", at: new(0, 1, 0))
            {
                new Halo
                {
                    Color = PortalLight,
                    Brightness = .16f,
                    Radius = 1.6f,
                },
            },
        };
    }

    /// <summary>A cloud of light before the doors, behind which the halls change.</summary>
    private static GameObject Portal(out ParticleSystem portal)
    {
        var width = new Vector3(40, 1, 3);
        portal = new ParticleSystem
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 150,
            Lifetime = (.8f, 1.5f),
            Speed = (1.5f, 4),
            Gravity = -2,
            Size = (.9f, 2.2f),
            Color = PortalLight.WithAlpha(.42f),
            OtherColor = Color.Hex(0xE8F8FF).WithAlpha(.6f),
            Look = new Puff { Added = .1f },
            Shape = new Box(width),
        };
        return new GameObject("Portal", at: new(0, .4f, -1))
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
                    Shape = new Box(width),
                },
            },
        };
    }
}
