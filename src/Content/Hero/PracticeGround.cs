/*
 * Builds the scene called Name from static methods marked InScene, each giving one object or a
 * sequence of them. They share no state and fit together by position: the floor spans -40 to 40
 * around the origin, the rocks start at z 5, and the targets and things to wear lie towards
 * negative z. Cave holds the parts that meet at run time: PracticeCave clears the save container,
 * then has the chunks under RocksChunksRoot loaded, which it does only if there is a
 * RocksGenerator.
 */
using Torvik.Content.Cameras;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Hero.Presence;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.Hero;

/// <summary>
/// A floor to try out how the digger feels: <c>--scene "Practice Ground"</c>. Its rocks come back at every start, its
/// clerks get up again, and all things to wear are there.
/// </summary>
[Content]
public static class PracticeGround
{
    public const string Name = "Practice Ground";
    private const float Size = 80;

    [InScene(Name)]
    public static GameObject Cameras() =>
        new("Cameras")
        {
            new GameObject("Main Camera") { new Camera(), new CameraRig() }.As(out var eye),
            GameplayCameras.Ears(eye),
            new GameObject("Player Camera")
            {
                new VirtualCamera { Body = new Framing { Damping = new(.25f) } },
                new VirtualCameraBindPlayer(),
            },
        };

    [InScene(Name)]
    public static GameObject Floor()
    {
        // The box is 2 high and centred at -1, so its top lies at y 0, where the targets stand. A
        // new height needs a centre at minus half of it.
        var floor = new GameObject("Floor", layer: WorldLayers.Ground, tag: "CaveGround")
        {
            new LightGrid(),
            new BoxCollider { Centre = new(0, -1, 0), Size = new(Size, 2, Size) },
            new GameObject("Torch", at: new(-7, 3, 2))
            {
                new FixedLight
                {
                    Color = Color.Hex(0xFF9A4A),
                    Intensity = 8,
                    Range = 14,
                },
            },
        };
        var soil = Color.Hex(0x7A675F);
        foreach (var tile in Ground.Lay("practice", new(-Size / 2), new(Size / 2), 3, _ => (0, soil)))
            floor.Add(new MeshRenderer { Model = tile });
        return floor;
    }

    /// <summary>Snow, metal and planks, to hear the player's steps on.</summary>
    [InScene(Name)]
    public static IEnumerable<GameObject> Plates()
    {
        (Footing Footing, uint Color)[] plates =
        [
            (Footing.Snow, 0xE6F0FA),
            (Footing.Metal, 0x79829A),
            (Footing.Wood, 0x9A6B43),
        ];
        for (var i = 0; i < plates.Length; i++)
        {
            var (footing, color) = plates[i];
            // The plates lie at z 0, -5 and -10. The .02 lifts each decal off the floor's top at y
            // 0, so that the two don't share a plane.
            yield return new GameObject(footing.ToString(), at: new(-14, .02f, i * -5))
            {
                new Decal
                {
                    Size = new(2.4f),
                    IsSquare = true,
                    Color = Color.Hex(color),
                },
                new FootingPatch { Footing = footing, Size = new(4.8f) },
            };
        }
    }

    [InScene(Name)]
    [Unseen]
    public static GameObject Generator() => RockFields.Generator();

    [InScene(Name)]
    public static GameObject Player() => Players.Player();

    [InScene(Name)]
    [Unseen]
    public static GameObject WorldElements() => GameHud.WorldElements();

    /// <summary>Some to beat, and one who takes much and hits back.</summary>
    [InScene(Name)]
    public static IEnumerable<GameObject> Targets()
    {
        for (var place = 0; place < 3; place++)
            yield return PracticeTarget.Build(new(place * 2.2f - 2.2f, 0, -12), health: 60);
        // Damage above 0 gives this one the fighter's task tree and a block chance of .2; the
        // three before it have 0 and only walk back to their places.
        yield return PracticeTarget.Build(new(12, 0, -6), health: 5000, damage: 8);
    }

    /// <summary>
    /// The rows run from z -20 towards the floor's edge at -40, 2.3 apart. Nine fit, the last at
    /// -38.4, which makes 117 things at 13 a row.
    /// </summary>
    [Unseen]
    [InScene(Name)]
    public static GameObject Things() => PracticeOffer.Everything(new(0, 0, -20));

    [InScene(Name)]
    public static GameObject Cave() =>
        new("Cave")
        {
            new SaveContainerContext { DataKey = "practice" },
            new PracticeCave(),
            new GameObject("Rocks")
            {
                new RocksChunksRoot { IsSaving = false, IsRestarting = true },
                RockFields.Chunk("practice_left", OreSettings.Pennystone, 5, 4, new(-11, 0, 5)),
                RockFields.Chunk("practice_right", OreSettings.Bluebell, 5, 4, new(2, 0, 5)),
            },
        };
}
