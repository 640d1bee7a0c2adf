/*
 * Makes the tokens that matches pay with: the model of a single one, a heap for show, and the
 * object that players pick up. BuildToken stacks an enamel plate and a moon on both sides of a
 * brass plate, and leaves the token lying flat. Token stands it on its edge, while BuildHeap uses
 * it as it lies. Loose wraps the model in a trigger and a currency, and is tied to the pool Finds
 * in both directions.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Places;
using static Kits.Shape;

namespace Torvik.Content.Matches;

/// <summary>The money of matches: brass tokens with a moon, taken back by the house in the morning.</summary>
[Content]
public static class MatchCoins
{
    private static readonly Color Brass = Color.Hex(0xF2B33A);
    private static readonly Color Enamel = Color.Hex(0x3E4FA8);

    /// <summary>
    /// A token, six-sided, so that nobody takes it for a real coin. It stands on its edge, round the origin.
    /// </summary>
    public static Model Token { get; } = Modeller.Make(() => BuildToken().Turn(90, 0, 0), Shading.Part, "Match token");

    /// <summary>Some wages in a heap on the ground.</summary>
    public static Model Heap { get; } = Modeller.Make(BuildHeap, name: "Heap of match tokens");

    public static PoolData Finds => Assets.Asset<PoolData>(static pool => pool.Reference = Loose);

    /// <summary>A token that lies about for players who come by.</summary>
    public static GameObject Loose()
    {
        // One collider in two roles: it is a component of the object, and CurrencyCollectable is
        // told to use the same one.
        var trigger = new SphereCollider { Radius = 1.4f, IsTrigger = true };
        return new("Match token", layer: WorldLayers.Collectables)
        {
            trigger,
            new CurrencyCollectable { Trigger = trigger, CurrencyNode = Currencies.MatchCoins },
            new CollectablePoolReturn { Pool = Finds, Delay = .8f },
            new ContactShade { Radius = .4f },
            new GameObject("Token", at: new(0, 1.1f, 0), size: new(1.6f))
            {
                new MeshRenderer { Model = Token },
                new Hovering(),
                new Halo
                {
                    Color = Brass,
                    Brightness = .22f,
                    Radius = 1.3f,
                },
            },
        };
    }

    private static Geometry BuildToken()
    {
        var token = Plate(.38f, .13f, Brass).Gloss(.9f);
        foreach (var side in (float[])[-1, 1])
        {
            // The face is moved up before it is turned, so half a turn about x carries it from .07
            // to -.07, with the moon outwards.
            var face = Plate(.28f, .02f, Enamel).Add(BuildMoon(), 0, .015f, 0).Move(0, .07f, 0);
            token.Add(side > 0 ? face : face.Turn(180, 0, 0));
        }
        return token;
    }

    private static Geometry Plate(float radius, float height, Color color)
    {
        var corners = new Vector2[6];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / corners.Length);
            corners[i] = new Vector2(cosine, sine) * radius;
        }
        // The bevel is limited to a third of the height: .03 for the brass plate of .13, but .0067
        // for the enamel of .02. The turn lays the plate flat, with its thickness along y.
        return Extrude(height, MathF.Min(.03f, height / 3), color, corners).Turn(-90, 0, 0);
    }

    private static Geometry BuildMoon()
    {
        const int Points = 6;

        var outline = new Vector2[Points * 2];
        for (var i = 0; i < Points; i++)
        {
            // Six points have five gaps, so the angles run from -105 to 105 in steps of 42. The f
            // keeps the division from dropping its fraction.
            var (sine, cosine) = MathF.SinCos((i / (Points - 1f) * 210 - 105) * MathF.PI / 180);
            outline[i] = new(cosine * .17f, sine * .17f);
            // The inner arc is filled in from the end of the array, so that the outline runs out
            // along one arc and back along the other without crossing itself. Its shift of -.03
            // makes the moon thick in the middle and thin at the tips.
            outline[^(i + 1)] = new(cosine * .09f - .03f, sine * .15f);
        }
        return Extrude(.02f, 0, Color.Hex(0xFFF0B4), outline).Glow(.7f).Turn(-90, 0, 0);
    }

    private static Geometry BuildHeap()
    {
        var heap = new Geometry();
        // Three tokens lie on the ground and two on top, in steps of .14, just over a token's
        // thickness of .13.
        foreach (
            var (x, y, z, lean) in ((float, float, float, float)[])
                [
                    (0, .08f, 0, 4),
                    (.5f, .08f, .2f, -5),
                    (-.4f, .08f, .4f, 6),
                    (.2f, .22f, .14f, 14),
                    (-.1f, .36f, .2f, -9),
                ]
        )
            heap.Add(BuildToken().Turn(lean, x * 90, lean), x, y, z);
        return heap;
    }
}
