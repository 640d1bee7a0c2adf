/*
 * Assembles the door to a cave from its load settings: frame, two leaves, colliders, lights, signs
 * and the trigger that leads inside. Door makes one group for the open state and one for the shut,
 * and hands both to CaveDoor with the leaves, the barrier, the lantern fires, the sound and the
 * close-up; the state itself is not switched here. The small builders return new objects on each
 * call, and parts that CaveDoor must hold come back through out parameters.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Content.Cameras;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Guidance;
using Torvik.HardMode;
using Torvik.Travel;

namespace Torvik.Content.Doors;

/// <summary>
/// The doors of the floors. Their front is their own z: from there the player comes, sees what glows behind the door,
/// and walks in.
/// </summary>
public static class CaveDoors
{
    /// <summary>
    /// Radius of the trigger on the door's root, which is separate from the smaller trigger that
    /// loads the cave.
    /// </summary>
    private const float NearEnough = 8;

    /// <summary>Degrees: the eye of the game looks at the halls from low down.</summary>
    private const float SignLean = 17;

    /// <summary>The place of the seal on a leaf.</summary>
    private static readonly Vector3 SealPlace = WorldScale.ToObject(new(.47f, 1.55f, .1f));

    /// <param name="isOpenFromStart">True for a door that nobody has to earn.</param>
    public static GameObject Door(CaveLoadSettings cave, bool isOpenFromStart = false)
    {
        // Levels count from 1 and faces from 0, so level 1 takes the first face. A level of 0, or
        // one beyond the faces, throws here.
        var face = DoorFaces.All[cave.CaveLevel - 1];
        var (left, right) = (Leaf(face, 1), Leaf(face, -1));
        // Everything that belongs to the open door hangs under this one object, which CaveDoor
        // receives as OpenEffects. What is added here shares its state.
        var open = new GameObject("Open")
        {
            Shine(cave.ThemeColor),
            new GameObject("Throat")
            {
                new MeshRenderer
                {
                    // The model is the same for all caves; the tint, a quarter of the way from the
                    // theme colour to white, tells them apart.
                    Model = DoorFaces.Throat,
                    Tint = cave.ThemeColor.Mix(Color.White, .25f),
                    CastsShadow = false,
                },
            },
            Rune(cave.ThemeColor, DoorFaces.RunePlace, size: 1.5f),
            DoorSigns.Open(cave, SignLean),
        };
        // CaveDoor knows this whole group as its Rune, so the lock and the sign go along with the
        // rune.
        var shut = new GameObject("Shut")
        {
            new GameObject("Lock") { new MeshRenderer { Model = DoorFaces.Lock } },
            Rune(cave.ThemeColor, DoorFaces.LockPlace, size: 1.8f),
            DoorSigns.Shut(cave, SignLean),
        };
        // Behind the barrier. Otherwise a shut door would let in players who lean on it.
        var way = new GameObject("Way in", at: new(0, 1, -.85f))
        {
            new BoxCollider { Size = new(3, 3, 1.8f), IsTrigger = true },
            new TeleportToCaveTrigger(),
            new CaveLoadTrigger { LoadSettings = cave, MinimapState = ScreenStates.Minimap },
            Guide.Door(cave),
        };
        // Only a door that is open from the start gets this, on the same object as the trigger
        // that loads the cave.
        if (isOpenFromStart)
            way.Add(new FirstTrip());
        // Order matters in this list: eyes, barrier, sound and opening are set by out parameters
        // and must come before CaveDoor, which uses them. In depth, the barrier spans z from -.3
        // to .3 and the way in from -1.75 to .05, so a body stopped at the barrier's front does
        // not reach the trigger. The Back begins at -1.2 and closes the passage behind.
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

    /// <summary>A post that stands aslant, so that players who run against it slide into the door.</summary>
    private static GameObject Post(int side) =>
        new("Post", at: new(side * 3.05f, 2.5f, .2f), turn: new(0, side * -48, 0))
        {
            new BoxCollider { Size = new(2.4f, 5, 1.4f) },
        };

    /// <summary>
    /// Both leaves use one model. Side 1 stands as it is; side -1 is placed at the mirrored x and
    /// turned by half a circle.
    /// </summary>
    private static GameObject Leaf(DoorFace face, int side)
    {
        var facing = side > 0 ? 0 : 180;
        // On the turned leaf, local z points backwards. Negating the seal's z and turning it by
        // another 180 degrees, 360 in all, brings it back to the front with its face to the
        // player.
        var seal = new GameObject(
            "Seal",
            at: SealPlace * new Vector3(1, 1, side),
            turn: new(0, facing, 0),
            size: new(1.9f)
        )
        {
            new MeshRenderer { Model = CaveMachines.Seal },
        };
        // The seal is a child of the leaf, so it moves with it, and HardModeMark is given it as
        // the object to show.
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
        // The first fire sits at x = 2.46. The other is its child at -4.92, which puts it at
        // -2.46, the same distance on the other side; moving the parent moves both.
        eyes = Fire();
        return new("Eyes", at: new(2.46f, 3.3f, .85f))
        {
            eyes,
            new GameObject("Other eye", at: new(-4.92f, 0, 0)) { Fire() },
        };
    }

    /// <summary>
    /// Makes a new system per call, since each lantern needs its own. It does not play by itself:
    /// CaveDoor holds the first one as Eyes. At 16 a second and .8 at the longest, about 13
    /// particles live at once.
    /// </summary>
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

    /// <summary>
    /// Stands in the open group only, so a shut door lacks this glow. Light, halo and sparks share
    /// one colour, the cave's theme colour.
    /// </summary>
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
