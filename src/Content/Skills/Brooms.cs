/*
 * Builds the pooled object for a sweeping skill: a ring of brooms with trails, a puff of dust and
 * a sweeping sound. SlashesAbility gets the ring as its body and sets off dust and sound at each
 * stroke. The model is made when the class is initialized, and the sounds come from seeded
 * recipes.
 */
using Oskel;
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Broom Storm: five strokes all round, and a clean floor.</summary>
[Content]
public static class Brooms
{
    private const int Count = 3;

    private static readonly ClipRecipe[] Sweeps = ClipRecipe.Siblings("broom_sweeps", 4, Sweep);

    public static Model Broom { get; } = Modeller.Make(BuildBroom, Shading.Part);

    /// <summary>
    /// BroomStorm is named here, not called. That lets the pool and the object name each other, as
    /// BroomStorm puts this pool into its ReturnToPool, without running in a circle.
    /// </summary>
    public static PoolData Storms => Assets.Asset<PoolData>(static pool => pool.Reference = BroomStorm);

    public static OskelSoundAsset BroomSweeps => Assets.Asset<OskelSoundAsset>(sound => sound.Use(4, Sweeps));

    [Unseen]
    public static GameObject BroomStorm()
    {
        var brooms = new GameObject("Brooms", active: false);
        for (var i = 0; i < Count; i++)
        {
            // With three brooms the turns are 0, 120 and 240 degrees. The same angle moves the
            // broom round the ring and turns it, so the bristles, at its +z end, point outwards.
            var turn = 360f / Count * i;
            var place = Vector3.Transform(new(0, 0, .62f), Angles.About(Vector3.UnitY, turn));
            brooms.Add(
                new GameObject("Broom", at: place, turn: new(0, turn, 0), size: new(.26f))
                {
                    new MeshRenderer { Model = Broom },
                    new Trail
                    {
                        Lifetime = .22f,
                        Width = 1.1f,
                        Color = Color.Hex(0xFFE2A0).WithAlpha(.4f),
                    },
                }
            );
        }
        return new("Broom Storm")
        {
            brooms,
            new GameObject("Dust", at: new(0, .2f, 0)) { Bursts.Dust(3.5f, 18).As(out var dust) },
            BroomSweeps.ToObject(out var sweep, pitchDeviation: .08f, reach: Lessons.Earshot),
            new ReturnToPool { Data = Storms, Delay = 3 },
            new SlashesAbility { Body = brooms, OnStroke = { dust.Play, () => sweep.PlaySound() } },
        };
    }

    /// <summary>A broom that lies along z, its bristles outside.</summary>
    private static Geometry BuildBroom()
    {
        var broom = Tube(6, Paints.Wood, (new(0, 1, -1.3f), .05f), (new(0, .6f, .6f), .055f));
        var bristles = Lathe(9, Color.Hex(0xE8B84A), (.10f, 0), (.17f, .2f), (.34f, .72f), (.26f, .8f), (0, .78f))
            .Gradient(0, .8f, Color.Hex(0xC98A34), Color.Hex(0xFFDC7A));
        bristles.Add(Lathe(9, Paints.Wax, (.14f, .1f), (.17f, .16f), (.16f, .22f)));
        // The aim is the slope of the handle, which falls .4 over a length of 1.9, or .21 for each
        // 1 of z. At z = .5 the handle is .62 high, so the bristles sit on its line. Change the
        // handle's ends and these numbers must follow.
        return broom.Add(bristles.Aim(new Vector3(0, -.21f, 1)), 0, .62f, .5f);
    }

    private static float[] Sweep(int seed)
    {
        var sound = new SoundSketch(.6f, seed);
        return sound
            .Swish(.9f, (700, 3400), seconds: .3f, resonance: 1.1f)
            .Noise(.4f, FilterKind.HighPass, 3000, fade: .12f, attack: .06f, at: .05f, flutter: .8f)
            .Strike(.25f, Resonance.Wood, 300 * sound.Vary(.1f), at: .1f)
            .Finish(-18, 150);
    }
}
