using Oskel;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Cameras;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Guidance;
using Torvik.HardMode;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Doors;

/// <summary>
/// The doors of the floors. Their front is their own z: from there the player comes, sees what glows behind the door, and
/// walks in.
/// </summary>
[Content]
public static class CaveDoors
{
    private const float NearEnough = 8;

    /// <summary>Of the ground between the stones of a portal, where one has to stand.</summary>
    public const float PortalRadius = 1.9f;

    /// <summary>Degrees: the eye of the game looks at the halls from low down.</summary>
    private const float SignLean = 17;

    /// <summary>On a leaf.</summary>
    private static readonly Vector3 SealPlace = WorldScale.ToObject(new(.47f, 1.55f, .1f));

    private static readonly Color HomeLight = Color.Hex(0x8FE8FF);

    /// <param name="isOpenFromStart">Nobody has to earn this one.</param>
    public static GameObject Door(CaveLoadSettings cave, bool isOpenFromStart = false)
    {
        var face = DoorFaces.All[cave.CaveLevel - 1];
        var (left, right) = (Leaf(face, 1), Leaf(face, -1));
        var open = new GameObject("Open")
        {
            Shine(cave.ThemeColor),
            new GameObject("Throat")
            {
                new MeshRenderer
                {
                    Model = DoorFaces.Throat,
                    Tint = cave.ThemeColor.Mix(Color.White, .25f),
                    CastsShadow = false,
                },
            },
            Rune(cave.ThemeColor, DoorFaces.RunePlace, size: 1.5f),
            DoorSigns.Open(cave, SignLean),
        };
        var shut = new GameObject("Shut")
        {
            new GameObject("Lock") { new MeshRenderer { Model = DoorFaces.Lock } },
            Rune(cave.ThemeColor, DoorFaces.LockPlace, size: 1.8f),
            DoorSigns.Shut(cave, SignLean),
        };
        // Behind the barrier, or a shut door would let in whoever leans on it.
        var way = new GameObject("Way in", at: new(0, 1, -.85f))
        {
            new BoxCollider { Size = new(3, 3, 1.8f), IsTrigger = true },
            new TeleportToCaveTrigger(),
            new CaveLoadTrigger { MinimapState = ScreenStates.Minimap },
            Guide.Door(cave),
        };
        if (isOpenFromStart)
            way.Add(new FirstTrip());
        return new GameObject($"Door {cave.Id}")
        {
            new MeshRenderer { Model = face.Frame },
            left,
            right,
            DoorSigns.Board(cave.ThemeColor, SignLean),
            open,
            shut,
            Eyes(out var eyes),
            new SphereCollider { Radius = NearEnough, IsTrigger = true },
            Post(1),
            Post(-1),
            new GameObject("Back")
            {
                new BoxCollider { Centre = new(0, 2, -1.7f), Size = new(5, 4, 1) },
            },
            new GameObject("Barrier")
            {
                new BoxCollider { Centre = new(0, 2, 0), Size = new(3.4f, 4, .6f) }.As(out var barrier),
            },
            way,
            GameSounds.DoorOpens.ToObject(out var sound, reach: 40),
            CloseUp.Make(new(0, 8, 20.5f), new(0, 3.2f, 0), out var opening),
            new CaveDoor
            {
                Reference = cave,
                IsOpenFromStart = isOpenFromStart,
                Leaves = [left, right],
                Barrier = barrier,
                OpenEffects = open,
                Rune = shut,
                Eyes = eyes,
                OpeningSound = sound,
                OnOpening = { opening.Show },
            },
        };
    }

    /// <summary>The rune in a door's stone or on its lock, with a little of its light.</summary>
    private static GameObject Rune(Color color, Vector3 place, float size) =>
        new("Rune", at: place, size: new(size))
        {
            new MeshRenderer { Model = DoorFaces.Rune, Tint = color },
            new Halo
            {
                Color = color,
                Brightness = .16f,
                Radius = 1.1f,
            },
        };

    /// <summary>Set aslant, so that whoever runs against it slides into the door.</summary>
    private static GameObject Post(int side) =>
        new("Post", at: new(side * 3.05f, 2.5f, .2f), turn: new(0, side * -48, 0))
        {
            new BoxCollider { Size = new(2.4f, 5, 1.4f) },
        };

    /// <summary>Opens the next floor to whoever reaches it: a stone that sings.</summary>
    /// <param name="chunk">Behind which it waits.</param>
    public static GameObject Rune(CaveLoadSettings cave, int chunk = 7) =>
        new($"Rune {cave.Id}")
        {
            new SphereCollider { Radius = 1.6f, IsTrigger = true },
            new GameObject("Place")
            {
                new GameObject("Stone", at: new(0, 1.6f, 0), size: new(3), tag: SeeThrough.StaysSolid)
                {
                    new MeshRenderer { Model = DoorFaces.Rune, Tint = cave.ThemeColor },
                    new Halo
                    {
                        Color = cave.ThemeColor,
                        Brightness = .34f,
                        Radius = 2,
                    },
                    new PointLight { Color = cave.ThemeColor, Range = 9 },
                    new Hovering(),
                },
            }.As(out var stone),
            Shaft(cave.ThemeColor).As(out var shaft),
            new GameObject("Glory", at: new(0, 2, 0)) { Glory(cave.ThemeColor).As(out var glory) },
            GameSounds.Victory.ToObject(out var song),
            GameSounds.Portal.ToObject(out var coming),
            CloseUp.Make(new(0, 11.5f, -14), new(0, 4.4f, 0), out var moment),
            Guide.Rune(cave, chunk).As(out var goal),
            new CaveRune
            {
                Cave = cave,
                Stone = stone.Transform,
                Shaft = shaft,
                Glory = glory,
                Moment = moment,
                OnTaken = { () => song.PlaySound() },
                OnCame = { () => coming.PlaySound() },
                OnFree = { () => goal.Order = Guide.Won },
            },
        };

    /// <summary>Light that stands over a rune like a pillar, with sparks that rise in it.</summary>
    private static GameObject Shaft(Color color)
    {
        const float Height = 17;

        var shaft = new GameObject("Shaft")
        {
            new Decal
            {
                Size = new(3.4f),
                Color = color.WithAlpha(.5f),
                Added = 1,
                Hardness = 0,
            },
            new GameObject("Edge", at: new(0, .04f, 0))
            {
                new Decal
                {
                    Size = new(2.2f),
                    Color = Color.White.WithAlpha(.75f),
                    Hole = .9f,
                },
                new Breathing(),
            },
            new GameObject("Sparks", at: new(0, .3f, 0))
            {
                new ParticleSystem
                {
                    Loops = true,
                    Rate = 22,
                    Lifetime = (1, 2.2f),
                    Speed = (.2f, .8f),
                    Gravity = -3,
                    Size = (.05f, .13f),
                    Color = color,
                    OtherColor = Color.White,
                    Look = new Puff { Added = 1, Hardness = .5f },
                    Shape = new Ring(1.3f),
                },
            },
        };
        // One in the other, so that its edges are soft.
        foreach (var width in (float[])[1.7f, 1.1f, .5f])
            shaft.Add(
                new Line
                {
                    Points = [new(0, .1f, 0), new(0, Height, 0)],
                    Width = width,
                    Color = color.Mix(Color.White, .2f).WithAlpha(.3f),
                    EndColor = color.WithAlpha(0),
                }
            );
        return shaft;
    }

    private static ParticleSystem Glory(Color color) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 34), new(.5f, 22, Times: 3, Every: .16f)],
            Duration = 1.2f,
            Lifetime = (.5f, 1.1f),
            Speed = (3, 8),
            Gravity = 7,
            Drag = 1.2f,
            Size = (.05f, .12f),
            Color = color,
            OtherColor = Color.Hex(0xFFF2C0),
            Look = new Spark { Length = .1f },
            Shape = new Ring(.6f),
        };

    /// <summary>A stone whose lamp lights up for whoever comes by; from then on one can travel there.</summary>
    /// <param name="id">Unique in its cave and never changed: it is saved.</param>
    public static GameObject Waypoint(string id)
    {
        // A little aside, so that whoever goes straight on slides past the stone.
        var portal = new GameObject("Portal", at: new(.8f, 1, -2.6f), active: false)
        {
            GameSounds.Portal.ToObject(out var sound),
            new Halo
            {
                Color = HomeLight,
                Brightness = 0,
                Radius = 3,
            }.As(out var flare),
            Rings().As(out var rings),
            new WayPointTransform
            {
                EnterSound = sound,
                Flare = flare,
                Particle = rings,
            }.As(out var transform),
        };
        return new GameObject(id)
        {
            new MeshRenderer { Model = CaveMachines.Waypoint, Tint = Color.Hex(0x5C6480) }.As(out var stone),
            new GameObject("Foot")
            {
                new CapsuleCollider { Radius = 1.2f, Height = 4 },
            },
            new ContactShade { Radius = 1.4f },
            new GameObject("Lamp", at: new(0, 2.4f, 0), active: false)
            {
                new FixedLight
                {
                    Color = HomeLight,
                    Intensity = 1.5f,
                    Range = 10,
                },
                new Halo
                {
                    Color = HomeLight,
                    Brightness = .24f,
                    Radius = 2,
                },
            }.As(out var lamp),
            portal,
            GameSounds.Notice.ToObject(out var chime),
            new SphereCollider { Radius = 7, IsTrigger = true },
            new WayPointUnlock
            {
                WayPointTransform = transform,
                Sign = lamp,
                Stone = stone,
                UnlockedTint = HomeLight,
                OnUnlocked = { () => chime.PlaySound() },
            }.As(out var point),
            MapGround.Around(transform, point),
        };
    }

    /// <summary>The way back to town, for whoever stands still in it. Its front is its own z.</summary>
    public static GameObject WayHome() =>
        new("Way home")
        {
            new MeshRenderer { Model = TownProps.Portal }.As(out var arch),
            Outlook(arch),
            Veil(),
            PortalBack(-1),
            new SphereCollider { Radius = PortalRadius, IsTrigger = true },
            new UiTrigger
            {
                RestartOnSelected = true,
                OnSelected = { static () => TeleportTrigger.Instance?.StartTeleport() },
            },
            Guide.Portal(),
            Guide.WayOut,
        };

    /// <summary>Whoever runs into a portal comes to a stand in it, and doesn't run out at its back.</summary>
    /// <param name="side">Where the back is, along z.</param>
    public static BoxCollider PortalBack(int side) =>
        new() { Centre = new(0, 1.5f, side * 1.1f), Size = new(3.2f, 3, .6f) };

    /// <summary>The town, small and bright in the dark.</summary>
    private static GameObject Outlook(MeshRenderer arch)
    {
        const float Shrinks = 6;

        var pane = new MeshRenderer { Model = TownProps.PortalPane, CastsShadow = false };
        return new GameObject("Outlook", at: TownProps.PortalLightPlace)
        {
            pane,
            new GameObject("Eye in town")
            {
                new Camera
                {
                    Look = SceneLook.Town with { HasFog = false, Vignette = 0 },
                    Background = Color.Hex(0x9CC05A),
                },
                new PortalScript
                {
                    Portal2 = pane,
                    Arch = arch,
                    Radius = TownProps.PortalRadius,
                    Shrinks = Shrinks,
                },
            },
        };
    }

    /// <summary>The light of a portal that lets one see through.</summary>
    private static GameObject Veil()
    {
        const float Density = .22f;

        var light = Whirl();
        light.Need<MeshRenderer>().Surface = new() { Color = Color.White.WithAlpha(Density) };
        return light;
    }

    /// <summary>The light in a portal that works.</summary>
    public static GameObject Whirl() =>
        new("Light", at: TownProps.PortalLightPlace)
        {
            new MeshRenderer
            {
                Model = TownProps.PortalLight,
                Tint = HomeLight,
                Glow = .55f,
            },
            new FixedLight
            {
                Color = HomeLight,
                Intensity = 3,
                Range = 10,
            },
            new Halo
            {
                Color = HomeLight,
                Brightness = .12f,
                Radius = 2.4f,
            },
        };

    private static ParticleSystem Rings() =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 60,
            Lifetime = (.4f, .9f),
            Speed = (1, 3),
            Gravity = -6,
            Size = (.04f, .1f),
            Color = HomeLight,
            Look = new Puff { Added = 1 },
            Shape = new Ring(1.3f),
        };

    private static GameObject Leaf(DoorFace face, int side)
    {
        var facing = side > 0 ? 0 : 180;
        var seal = new GameObject(
            "Seal",
            at: SealPlace * new Vector3(1, 1, side),
            turn: new(0, facing, 0),
            size: new(1.9f)
        )
        {
            new MeshRenderer { Model = CaveMachines.Seal },
        };
        return new GameObject("Leaf", at: DoorFaces.LeafPlace * new Vector3(side, 1, 1), turn: new(0, facing, 0))
        {
            new MeshRenderer { Model = face.Leaf },
            seal,
            new HardModeMark { Shown = seal },
        };
    }

    /// <summary>Red fire in both lanterns: the rent has doubled.</summary>
    private static GameObject Eyes(out ParticleSystem eyes)
    {
        eyes = Fire();
        return new("Eyes", at: new(2.46f, 3.3f, .85f))
        {
            eyes,
            new GameObject("Other eye", at: new(-4.92f, 0, 0)) { Fire() },
        };
    }

    private static ParticleSystem Fire() =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 16,
            Lifetime = (.4f, .8f),
            Speed = (.3f, .9f),
            Gravity = -2.4f,
            Size = (.12f, .3f),
            Color = Color.Hex(0xFF3A22),
            OtherColor = Color.Hex(0xFF9A2E),
            Look = new Puff { Added = .9f },
            Shape = new Engine.Ball(.12f),
        };

    private static GameObject Shine(Color lamps) =>
        new("Shine", at: new(0, 2, .3f))
        {
            new FixedLight
            {
                Color = lamps,
                Intensity = 6,
                Range = 11,
            },
            new Halo
            {
                Color = lamps,
                Brightness = .5f,
                Radius = 3.2f,
            },
            new ParticleSystem
            {
                Loops = true,
                Rate = 7,
                Lifetime = (1.4f, 2.6f),
                Speed = (.3f, 1),
                Gravity = -.4f,
                Size = (.03f, .07f),
                Color = lamps,
                Look = new Puff { Added = 1 },
                Shape = new Box(new(2.4f, 2.6f, .2f)),
            },
        };
}
