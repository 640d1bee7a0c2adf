using Oskel;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Doors;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Sounds;
using Torvik.Lighting;
using Torvik.Locations;
using Torvik.Music;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Content.Town;

/// <summary>Everything that happens in Lower Tuppence, and the way into the caves. North is +z.</summary>
[Content]
public static class TownLife
{
    private const string Scene = MainScene.Key;

    private const float MusicVolume = .7f;
    private const float AirVolume = .6f;

    /// <summary>Seconds after the first tools until everybody looks at the smithy that they have paid for.</summary>
    private const float WallsAreSeen = 4;

    /// <summary>World units round the portal: players who come from the side stand at it too.</summary>
    private const float BesideTheStones = 3;

    /// <summary>Caves are far away, so that neither place is seen or heard from the other.</summary>
    private static readonly Vector3 CavePlace = new(0, 0, 400);

    /// <summary>The place in front of the portal on the square.</summary>
    public static readonly Vector3 Home = new(.6f, 0, -6.2f);

    /// <summary>
    /// The place at which the camera looks from afar: the lime tree, with roofs and the brook behind it.
    /// </summary>
    private static readonly Vector3 SeenFromAfar = new(-9, 1.5f, 15);

    /// <summary>The ledge between the first doors, under the ivy.</summary>
    private static readonly Vector3 LedgeOfMountain = new(0, 8.4f, 47.6f);

    private static readonly Color HomeLight = Color.Hex(0x8FE8FF);

    /// <summary>The colour of the flash for players who come out of the vault.</summary>
    private static readonly Color TreasureLight = Color.Hex(0xFFD45A);

    [Key("Town Render Settings")]
    public static RenderSettingsData TownRenderSettings =>
        Assets.Asset<RenderSettingsData>(settings => settings.Look = SceneLook.Town);

    public static CaveCompletedCondition KnowsTheMountain =>
        Assets.Asset<CaveCompletedCondition>(condition => condition.CaveLoadSettings = CaveList.RepossessionYard);

    private static GraphicsSet Outdoors =>
        new() { PlayerLightSettings = HelmetLamp.Off, RenderSettingsData = TownRenderSettings };

    [InScene(Scene)]
    public static GameObject Trade()
    {
        var smithy = TownTrade.Smithy();
        var stall = TownTrade.Stall();
        var hetta = smithy.GetInChildren<Townsperson>()!;
        return new GameObject("Trade")
        {
            new Blacksmith
            {
                ExpDropper = smithy.GetInChildren<ExpDropper>(),
                ExpRewardAmount = new("UPGRADEKEY_EXPKEY", 400),
            }.As(out var trade),
            new BlacksmithSubscriber
            {
                Blacksmith = trade,
                OnBothUpgradesDone =
                {
                    () => hetta.Later(WallsAreSeen, () => hetta.Say(Townsfolk.Line("talk_hetta_walls", Voices.Hetta))),
                },
            },
            Stand(stall, 16, -4, facing: -8),
            Stand(smithy, 26, 10, facing: -14),
            WayHomeScenes.OutOfPortal(stall.GetInChildren<BuildingSite>()!),
        };
    }

    [InScene(Scene)]
    public static IEnumerable<GameObject> TradeWindows() => [TradeScreens.Shop(), TradeScreens.Smithy()];

    /// <summary>
    /// The people who walk about. They are hidden while a player tries on clothes: they would walk through the picture.
    /// </summary>
    [InScene(Scene)]
    public static GameObject People()
    {
        var crowd = Crowd();
        return new GameObject("People")
        {
            crowd,
            new UiAnimStateListener
            {
                ShowStates = [ScreenStates.Inventory],
                OnStateEntered = { () => crowd.Active = false },
                OnStateExited = { () => crowd.Active = true },
            },
        };
    }

    private static GameObject Crowd() =>
        new("Crowd")
        {
            Stand(Townsfolk.Wilma(), -4.6f, -2.6f, facing: 24),
            Stand(Townsfolk.Nettle(), 12.4f, 12.4f, facing: -10),
            Stand(Townsfolk.Ambrose(), -23.4f, -5.4f, facing: 30),
            BramBeforeHisDoor(),
            Stand(Townsfolk.Pomfrey(), 4.4f, -13, facing: 20),
            Stand(Townsfolk.Ida(), -10.6f, -19.4f, facing: 16),
        };

    /// <summary>Bram in front of his door, until his tavern opens.</summary>
    private static GameObject BramBeforeHisDoor()
    {
        var bram = Stand(Townsfolk.Bram(), 28.4f, -11, facing: -30);
        return new GameObject("Bram")
        {
            bram,
            new ShownWhileMet { Condition = Strollers.Opened(CaveList.Drains), NotMet = bram },
        };
    }

    /// <summary>The light of the open air, and the parts that bring the player back there.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Square() =>
        new("Square")
        {
            new TownModel(),
            new GameObject("Seen from afar", at: SeenFromAfar) { new CityPosition() },
            new GameObject("Open air", at: new(0, 5, -15))
            {
                new BoxCollider { Size = new(120, 20, 98), IsTrigger = true },
                new TownTrigger
                {
                    Town = Outdoors,
                    Hub = Outdoors,
                    EnterCaveParticle = DustOfMountain().As(out var dust),
                },
            },
            new GameObject("Dust of the mountain", at: LedgeOfMountain) { dust },
            // Players who have come as far as a third floor know how they like the game. Nobody is asked in the middle
            // of his party.
            new GameObject("Question", at: Home)
            {
                new BoxCollider { Size = new(3, 3, 3), IsTrigger = true },
                new RateMePopupTrigger
                {
                    ActiveConditions = [KnowsTheMountain, TownParties.PartyWasHeld],
                    ShowDelay = 1.5f,
                    DestroyOnShow = true,
                },
                // Not while the player still falls.
                new OnTeleportToggler(),
            },
            new GameObject("Way home", at: Home, turn: new(0, 180, 0))
            {
                new TeleportController
                {
                    Effect = Flash(HomeLight).As(out var flash),
                    CustomEffect = Flash(TreasureLight).As(out var golden),
                    Sound = Journey(out var journey),
                },
                new GameObject("Flash") { flash },
                new GameObject("Golden flash") { golden },
                journey,
            },
        };

    /// <summary>
    /// The ring of stones on the square, which leads back to the place where the player left the rocks.
    /// </summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject PortalOnSquare()
    {
        var portal = new GameObject("Way back")
        {
            Portals.Back(1),
            new GameObject("Works")
            {
                Portals.Whirl().As(out var whirl),
                new SphereCollider { Radius = BesideTheStones, IsTrigger = true },
                new UiTrigger { RestartOnSelected = true, WaitsForCards = true }.As(out var standing),
            }.As(out var light),
            GameSounds.Portal.ToObject(out var sound),
            new WayBack
            {
                Light = light,
                Whirl = whirl.Transform,
                Sound = sound,
            }.As(out var way),
        };
        light.Add(Guide.WayBack(way));
        standing.OnSelected.Add(way.Return);
        return portal;
    }

    [InScene(Scene)]
    public static GameObject Music()
    {
        var music = new GameObject("Music")
        {
            new BackgroundMusicPlayer(),
            GameLoops.TownMusic.ToBackground(out var town, MusicVolume),
            GameLoops.CampMusic.ToBackground(out var camp, MusicVolume, BackgroundMusicPriority.SpecialBackground),
            GameLoops.TownAmbience.ToLoop(out var air, AirVolume, isLazy: true),
            GameLoops.CaveAmbience.ToLoop(out var drips, AirVolume, isLazy: true),
            GameLoops.OfficeAmbience.ToLoop(out var office, AirVolume, isLazy: true),
            GameLoops.BoilerAmbience.ToLoop(out var boilers, AirVolume, isLazy: true),
            GameLoops.ColdAmbience.ToLoop(out var cold, AirVolume, isLazy: true),
            GameLoops.HighAmbience.ToLoop(out var heights, AirVolume, isLazy: true),
            new TownBand(),
            new CombatMusic { Usual = camp },
        };
        music.Add(
            new PlaceSounds
            {
                Town = [air],
                Hall = [air],
                Cave = [drips],
                FloorAirs = new Dictionary<int, OskelSoundSourceCompatibilityWrapper>
                {
                    [CaveList.PostGallery.CaveLevel] = office,
                    [CaveList.Records.CaveLevel] = office,
                    [CaveList.BoilerFloor.CaveLevel] = boilers,
                    [CaveList.ColdFloor.CaveLevel] = cold,
                    [CaveList.CountingHouse.CaveLevel] = office,
                    [CaveList.Penthouse.CaveLevel] = heights,
                },
                TownMusic = town,
                HallMusic = AddAll(GameMusic.Halls.Length, GameLoops.GetHallMusic),
                CaveMusic = AddAll(GameMusic.Floors.Length, GameLoops.GetFloorMusic),
                HallRoom = AudioRoom.Hall with { Mix = .35f },
            }
        );
        return music;

        BackgroundMusic[] AddAll(int count, Func<int, OskelSoundAsset> get)
        {
            var all = new BackgroundMusic[count];
            for (var i = 0; i < count; i++)
                music.Add(get(i).ToBackground(out all[i], MusicVolume));
            return all;
        }
    }

    [InScene(Scene)]
    public static GameObject Brook()
    {
        var brook = GameLoops.RiverAmbience.ToLoop(out _, volume: .8f, reach: 24);
        brook.Add(new OskelSoundPlayOnUse());
        brook.Add(new SpawnOnParent { Parent = brook });
        brook.Add(
            new SoundAlongWay { Way = [.. TownPlan.BrookWay.Select(static bend => new Vector3(bend.X, 0, bend.Y))] }
        );
        return brook;
    }

    [InScene(Scene)]
    public static GameObject CaveGround() => new("Cave", at: CavePlace) { new CaveLoadPoint() };

    [InScene(Scene)]
    public static GameObject LocationGround() => new("Location", at: -CavePlace) { new LocationLoadPoint() };

    /// <param name="facing">Degrees from the camera's side, to the right.</param>
    private static GameObject Stand(GameObject who, float x, float z, float facing = 0)
    {
        who.Transform.LocalPosition = new(x, 0, z);
        who.Transform.LocalAngles = new(0, 180 - facing, 0);
        return who;
    }

    private static OskelSoundSourceCompatibilityWrapper Journey(out GameObject holder)
    {
        holder = GameSounds.Portal.ToObject(out var sound);
        return sound;
    }

    /// <summary>Dust that trickles while the picture turns to the doors.</summary>
    private static ParticleSystem DustOfMountain() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(.3f, 30), new(.7f, 22), new(1.1f, 14), new(1.6f, 8)],
            Duration = 1.8f,
            Lifetime = (.9f, 1.5f),
            Speed = (.1f, .6f),
            Gravity = 7,
            Size = (.06f, .2f),
            Color = Color.Hex(0xF0E2C6).WithAlpha(.9f),
            Shape = new Ring(2.4f),
        };

    private static ParticleSystem Flash(Color light) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 60)],
            Duration = .4f,
            Lifetime = (.4f, 1),
            Speed = (2, 6),
            Gravity = -9,
            Size = (.05f, .13f),
            Color = light,
            Look = new Puff { Added = 1 },
            Shape = new Ring(1.2f),
        };
}
