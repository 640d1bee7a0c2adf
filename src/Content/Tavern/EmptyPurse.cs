/*
 * Builds the tavern's inside as a room far from the town, together with the door in the town that
 * leads to it. TavernInterior furnishes the room, gathers innkeeper, music, guests, camera and
 * light in one object, and links the two doors by triggers that each hold the place on the other
 * side. That object starts inactive; the way in and the town point stay outside it and hold what
 * they need to wake it. The root stands at InteriorPlace, so places in the town become local ones
 * by subtracting it.
 */
using Torvik.Cameras;
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Lighting;
using Torvik.Music;
using Torvik.Places;
using Torvik.Tavern;
using Torvik.Town.TownPoints;

namespace Torvik.Content.Tavern;

/// <summary>"The Empty Purse", which opens after the first boss. The player walks in by its door.</summary>
[Content]
public static class EmptyPurse
{
    /// <summary>
    /// In town coordinates, about 3.3 units from Door (2 along x, 2.6 along z). The trigger at the
    /// door is only 2.4 by 1.4 units, so a player who is put down here does not stand in it and go
    /// straight back in.
    /// </summary>
    public static readonly Vector3 BeforeDoor = new(28.4f, 0, -18.9f);

    /// <summary>
    /// TavernRoom gives metres, and these are world units. Halves are handy because the room is
    /// centred on its origin: its edges lie at plus and minus Half and HalfDepth.
    /// </summary>
    private const float Half = TavernRoom.Width / 2 * WorldScale.UnitsPerMetre;
    private const float HalfDepth = TavernRoom.Depth / 2 * WorldScale.UnitsPerMetre;

    /// <summary>The place of the inside, far from town and caves.</summary>
    private static readonly Vector3 InteriorPlace = new(0, 0, -400);

    /// <summary>The place on the step in front of the blue door.</summary>
    private static readonly Vector3 Door = new(30.4f, 0, -16.3f);
    private static readonly Vector3 WayOut = new(0, 0, -HalfDepth + .5f);

    /// <summary>
    /// Half * 2 is the full width again; the hall is one unit smaller than the room in width and in
    /// depth.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan { Wobble = 0 }.Hall(0, 0, Half * 2 - 1, HalfDepth * 2 - 1);

    public static RenderSettingsData TavernLight =>
        Assets.Asset<RenderSettingsData>(settings =>
        {
            // Whatever is not named here stays as in SceneLook.Cave, so a change to the cave's
            // look can show in the tavern too.
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(.2f, .6f, -.75f),
                SunColor = new(.80f, .58f, .42f),
                Sky = new(.40f, .27f, .24f),
                Ground = new(.22f, .13f, .09f),
                Rim = new(.6f, .42f, .3f),
                Fog = new(.03f, .016f, .014f),
            };
            // The player comes in by a blink: the day outside must not be seen round the room.
            settings.TransitionDuration = 0;
        });

    public static GraphicsSetSo TavernGraphics =>
        Assets.Asset<GraphicsSetSo>(graphics =>
            graphics.Set = new()
            {
                PlayerLightSettings = HelmetLamp.Off,
                RenderSettingsData = TavernLight,
                Vignette = true,
            }
        );

    public static PoolData TavernGuests => Assets.Asset<PoolData>(pool => pool.Reference = Strollers.TavernGuest);

    /// <summary>
    /// Builds from the inside out: first the room and Bram, then the object that holds them, then
    /// the triggers that need a reference to it, and last the root.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject TavernInterior()
    {
        var room = new PlaceBuilder("Tavern room", Plan, seed: 3);
        Furnish(room);
        room.AddColliders();
        room.AddPlan(isCave: false);
        var bram = Innkeeper.Build();
        // Bram shares the counter's x of 2.6 and stands 1.6 units behind its z of HalfDepth - 3.5,
        // turned round to face it. If the counter moves in Furnish, he must move as well.
        bram.Transform.LocalPosition = new(2.6f, 0, HalfDepth - 1.9f);
        bram.Transform.LocalAngles = new(0, 180, 0);
        // Starts switched off, so the music, the guests and the camera in it wait until something
        // sets it active.
        var inside = new GameObject("Inside", active: false)
        {
            room.Root,
            bram,
            GameLoops.NightMusic.ToBackground(out var music, .6f, BackgroundMusicPriority.SpecialBackground),
            new BackgroundMusicAutomaticPlayer { BackgroundMusics = [music] },
            new TavernBotsSpawner
            {
                BotsPool = TavernGuests,
                SpawnPoint = new(0, 0, -HalfDepth + 1.8f),
                GoToPoints =
                [
                    new(-4.8f, 0, -1),
                    new(-1, 0, 1.4f),
                    new(4, 0, -.8f),
                    new(2.4f, 0, 1.2f),
                    new(-5, 0, 2.6f),
                ],
                StartCount = (2, 4),
                // Few guests stay for long.
                SpawnInterval = (2, 6),
            },
            // There is nothing to see outside, so the picture stays on the room wherever the player stands.
            new ViewAhead
            {
                Size = new(Half * 2 + 4, HalfDepth * 2 + 4),
                Way = new(0, 0, -.8f),
                Follows = new(.2f, .2f),
                Distance = 27,
            },
            new GameObject("Air", at: new(0, 3, 0))
            {
                new BoxCollider { Size = new(Half * 2 + 4, 10, HalfDepth * 2 + 4), IsTrigger = true },
                new GraphicsChangeVolume { GraphicsSet = TavernGraphics },
            },
        };
        // Added afterwards because inside cannot be named within its own initializer. The box is 4
        // units larger than the room in width and in depth, so it reaches 2 units past each edge.
        inside.Add(
            new GameObject("Threshold", at: new(0, 3, 0))
            {
                new BoxCollider { Size = new(Half * 2 + 4, 10, HalfDepth * 2 + 4), IsTrigger = true },
                new TavernInteriorTrigger { Interior = inside },
                new TavernTriggerAnalytics { AnalyticsId = "tavern" },
            }
        );
        // These stand beside inside, not in it, so they do not depend on its being active. The
        // way-out box ends 1.1 units from the near edge (.5 plus half of 1.2) and the arrival lies
        // at 2.6, so the player comes in 1.5 units clear of it. The turn of 218 degrees is the
        // direction from Door to BeforeDoor, (-2, -2.6).
        var (arrival, outside) = (
            new GameObject("Arrival", at: new(0, 0, -HalfDepth + 2.6f)),
            new GameObject("Outside", at: BeforeDoor - InteriorPlace, turn: new(0, 218, 0))
        );
        // Gets no Interior, unlike the way in: it is part of inside, which is already active when
        // somebody can walk into it.
        inside.Add(
            new GameObject("Way out", at: WayOut)
            {
                new BoxCollider { Size = new(3, 4, 1.2f), IsTrigger = true },
                new EnterTavernTrigger { OtherSide = outside.Transform },
                Guide.WayOut,
                Doormat(),
            }
        );
        // Door at z -16.3 becomes local z 383.7, and the root at z -400 brings it back. The way in
        // must stay out of inside, or its trigger would be switched off just when it is needed. As
        // catches open and closed before ShownWhileMet uses them, so keep that order in the list.
        return new GameObject("The Empty Purse", at: InteriorPlace)
        {
            inside,
            arrival,
            outside,
            new GameObject("Way in", at: Door - InteriorPlace, turn: new(0, 218, 0))
            {
                new SeeThrough(),
                new GameObject("Open")
                {
                    new BoxCollider { Size = new(2.4f, 4, 1.4f), IsTrigger = true },
                    new EnterTavernTrigger { OtherSide = arrival.Transform, Interior = inside },
                    Doormat(),
                }.As(out var open),
                Closed().As(out var closed),
                new ShownWhileMet
                {
                    Condition = Strollers.Opened(CaveList.Drains),
                    Met = open,
                    NotMet = closed,
                },
            },
            new TavernInteriorTownPoint { OnActivated = { () => inside.Active = true } },
        };
    }

    /// <summary>
    /// Makes a new mat with its own lamp at each call, since the two doorways cannot share one
    /// object.
    /// </summary>
    private static GameObject Doormat() =>
        new("Doormat", at: new(0, .06f, .3f))
        {
            new Decal
            {
                Size = new(1.3f),
                Color = Color.Hex(0xFFD98A).WithAlpha(.75f),
                Hole = .8f,
            },
            new PointLight
            {
                Color = Color.Hex(0xFFC070),
                Intensity = 2,
                Range = 5,
            },
        };

    private static GameObject Closed()
    {
        var sign = Signs.Board("sign_closed");
        // Moves the sign out from the doorway along its own z, towards somebody who walks up from
        // BeforeDoor.
        sign.Transform.LocalPosition = new(0, 0, 1.2f);
        return sign;
    }

    private static void Furnish(PlaceBuilder room)
    {
        // Places are in world units from the middle of the room, with z growing towards the
        // counter and the hearth.
        room.Put(TavernRoom.Floor, 0, 0);
        // The walls are one piece round the room. If they could thin out, they would always seem to stand in front of
        // people inside.
        room.Put(TavernRoom.Walls, 0, 0).Tag = SeeThrough.StaysSolid;
        // Behind the counter, as far as the wall, there is only room for Bram.
        room.PutWide(TavernRoom.Counter, 2.6f, HalfDepth - 3.5f, 6, 1.3f)
            .Add(new BoxCollider { Centre = new(0, 2.5f, -1.5f), Size = new(6, 5, 3) });
        room.Put(TavernRoom.Hearth, -Half + 2.6f, HalfDepth - .9f, room: 1.3f);
        // Guests walk to (-4.8, -1) and (4, -.8), each about 1.7 units from the middle of a table.
        // Check GoToPoints when a table moves, so that no goal ends up inside one.
        room.Put(TavernRoom.Table, -3.2f, -1.6f, room: 1.1f);
        room.Put(TavernRoom.Table, 5.4f, -1.8f, room: 1.1f, facing: 40);
        room.Put(MineProps.Barrel, Half - 1.2f, HalfDepth - 1.2f, room: .7f);
        room.Put(MineProps.Barrel, Half - 1.1f, HalfDepth - 2.8f, room: .7f);
        // The glow of the fire: the same x as the hearth, and 1.1 units in front of it.
        room.Light(-Half + 2.6f, 1.4f, HalfDepth - 2, Color.Hex(0xFF9A4A), 5, 12);
        room.Light(2.6f, 3.6f, HalfDepth - 3.4f, Color.Hex(0xFFC880), 3, 11);
        // This light and the next hang over the two tables at the same x and z, so they must move
        // with them.
        room.Light(-3.2f, 2.2f, -1.6f, Color.Hex(0xFFC880), 2, 8);
        room.Light(5.4f, 2.2f, -1.8f, Color.Hex(0xFFC880), 2, 8);
    }
}
