/*
 * Builds the thin dressings that lie over the mining rocks, such as jam, tape, letters or coins.
 * Each public list comes from Make, which runs one recipe for every body in RockBody.All and keeps
 * that order, so an index picks the same body in each list. Short recipes are lambdas that ask the
 * body for a Cap or a Strap; Letters, Suds, Coins and Roses set shapes round its Crest. Add
 * changes the geometry it is called on and returns it, which is why many results are dropped here.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// The marks that each floor has left on its rocks, so that even a heap of ore shows where the player is. One model for
/// each of the four rocks; a floor's styles take turns from heap to heap.
/// </summary>
[Content]
public static class RockDress
{
    /// <summary>
    /// Static initialisers run from top to bottom, so the colours have to stay above the lists
    /// whose recipes read them.
    /// </summary>
    private static readonly Color Jam = Color.Hex(0xC8355A);
    private static readonly Color Moss = Color.Hex(0x6E8F4A);
    private static readonly Color Root = Color.Hex(0x7A5A48);
    private static readonly Color Tape = Color.Hex(0xE8B23C);
    private static readonly Color RedTape = Color.Hex(0xE03048);
    private static readonly Color Foam = Color.Hex(0xE8FFF8);
    private static readonly Color PinkFoam = Color.Hex(0xFFC6E0);
    private static readonly Color Ember = Color.Hex(0xFF8A2A);
    private static readonly Color Snow = Color.Hex(0xEAF6FF);
    private static readonly Color Sand = Color.Hex(0xE2BE84);
    private static readonly Color Blue = Color.Hex(0x2F5FB0);
    private static readonly Color Weed = Color.Hex(0x2E9C7C);
    private static readonly Color Leaf = Color.Hex(0x4F9A4C);

    public static IReadOnlyList<Model> Jammed { get; } = Make(static rock => rock.Cap(.66f, Shaded(Jam)).Gloss(.9f));
    public static IReadOnlyList<Model> Rooted { get; } =
        Make(static rock =>
            rock.Strap(.13f, new(1, .3f, .5f), Root).Add(rock.Strap(.1f, new(-.4f, .5f, 1), Root.Times(.85f), .08f))
        );
    public static IReadOnlyList<Model> Posted { get; } = Make(Letters);
    /// <summary>
    /// The ink strap shares the tape's direction. Scaled up by 1.5 percent it lies just outside the
    /// tape, where the two surfaces cannot flicker through each other; Painted does the same with
    /// gold on blue.
    /// </summary>
    public static IReadOnlyList<Model> Impounded { get; } =
        Make(static rock =>
            rock.Strap(.22f, new(.5f, .1f, 1), Tape).Add(rock.Strap(.07f, new(.5f, .1f, 1), Paints.Ink).Scale(1.015f))
        );
    public static IReadOnlyList<Model> Soaped { get; } = Make(Suds);
    /// <summary>
    /// The two directions are at right angles (-.3 + .3 = 0), so the tapes cross.
    /// </summary>
    public static IReadOnlyList<Model> RedTaped { get; } =
        Make(static rock =>
            rock.Strap(.14f, new(1, 0, .3f), RedTape).AddFine(rock.Strap(.14f, new(-.3f, 0, 1), RedTape)).Glow(.25f)
        );
    public static IReadOnlyList<Model> Glowing { get; } =
        Make(static rock =>
            rock.Strap(.07f, new(1, .5f, .4f), Ember).Add(rock.Strap(.06f, new(-.6f, .7f, 1), Ember, .1f)).Glow(1)
        );
    public static IReadOnlyList<Model> Snowed { get; } = Make(static rock => rock.Cap(.5f, Shaded(Snow)).Glow(.3f));
    public static IReadOnlyList<Model> Paid { get; } = Make(Coins);
    public static IReadOnlyList<Model> Painted { get; } =
        Make(static rock =>
            rock.Strap(.26f, new(1, 0, -.4f), Blue).Add(rock.Strap(.08f, new(1, 0, -.4f), Paints.Gold).Scale(1.015f))
        );
    public static IReadOnlyList<Model> Sanded { get; } = Make(static rock => rock.Cap(.6f, Shaded(Sand)));
    public static IReadOnlyList<Model> Overgrown { get; } =
        Make(static rock => rock.Cap(.56f, Shaded(Weed)).Gloss(.8f).Glow(.12f));
    public static IReadOnlyList<Model> Mossy { get; } = Make(static rock => rock.Cap(.62f, Shaded(Moss)));
    public static IReadOnlyList<Model> Rosy { get; } = Make(Roses);

    /// <summary>
    /// The compiler fills in the name of the property being initialised, so Jammed yields "Jammed"
    /// and the body's name. Pass no name by hand, and rename a property knowing that its models are
    /// renamed too.
    /// </summary>
    private static IReadOnlyList<Model> Make(
        Func<RockBody, Geometry> build,
        [System.Runtime.CompilerServices.CallerMemberName] string name = ""
    ) => [.. RockBody.All.Select(rock => Modeller.Make(() => build(rock), Shading.None, $"{name} {rock.Name}"))];

    /// <summary>Light above and darker at the sides, like all things that lie on something.</summary>
    private static Solid.Brush Shaded(Color color) =>
        (_, normal, middle) =>
            color.Times(
                .78f + .24f * Math.Clamp(normal.Y, 0, 1) + .06f * Noise.Hash((int)(middle.X * 99), (int)(middle.Z * 99))
            );

    /// <summary>Letters on the rock. Somebody will sort them one day.</summary>
    private static Geometry Letters(RockBody rock)
    {
        var heap = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            // Each letter is .035 thick and lies .035 higher than the last, so the heap has no
            // gaps. Shades fall from 1 to .88.
            var letter = Cube(.5f, .035f, .34f, Paints.Paper.Times(1 - i * .04f), 0);
            // The seal goes on before the letter is turned, so that it tilts with the paper.
            if (i == 3)
                letter.Add(Cube(.13f, .015f, .13f, Paints.Wax, 0), .05f, .022f, 0);
            heap.Add(
                letter.Turn(i * 5 - 8, i * 61, 4),
                rock.Crest + new Vector3(i % 2 * .07f, .03f + i * .035f, i * .03f - .04f)
            );
        }
        return heap;
    }

    /// <summary>
    /// Bubbles sink by .3 of their sideways distance to follow the falling stone: x .2 gives -.08.
    /// A radius of exactly .14 fails the test and turns pink.
    /// </summary>
    private static Geometry Suds(RockBody rock)
    {
        var suds = new Geometry();
        foreach (
            var (x, z, radius) in ((float, float, float)[])
                [(0, 0, .2f), (.2f, .08f, .14f), (-.16f, .12f, .15f), (.04f, -.18f, .13f)]
        )
            suds.Add(
                Ball(radius, radius > .14f ? Foam : PinkFoam, 0),
                rock.Crest + new Vector3(x, -.02f - MathF.Abs(x) * .3f, z)
            );
        return suds.Gloss(1).Glow(.12f);
    }

    /// <summary>
    /// Each pile starts .1 below the crest, so that no gap shows where the stone falls away. The
    /// last point, at radius 0, closes the top.
    /// </summary>
    private static Geometry Coins(RockBody rock)
    {
        var coins = new Geometry();
        foreach (var (x, z, height) in ((float, float, float)[])[(0, 0, .3f), (.26f, .12f, .16f), (-.16f, .22f, .09f)])
            coins.Add(
                Lathe(7, Paints.Gold, (.15f, -.1f), (.15f, height), (0, height + .01f)),
                rock.Crest + new Vector3(x, 0, z)
            );
        return coins.Gloss(.9f);
    }

    private static Geometry Roses(RockBody rock)
    {
        var roses = rock.Strap(.16f, new(1, .2f, .6f), Leaf);
        // The leaves and the two smaller roses are moved to the crest first, and the numbers after
        // them are offsets from it.
        roses.AddFine(Lathe(6, Leaf, (.38f, 0), (0, .07f)).Move(rock.Crest), y: -.03f);
        roses.Add(Ball(.15f, Paints.Rose, 0), rock.Crest + new Vector3(-.02f, .1f, -.08f));
        roses.AddFine(Ball(.13f, Color.Hex(0xFFD6E0), 0).Move(rock.Crest), .2f, .07f, .08f);
        roses.AddFine(Ball(.12f, Color.Hex(0xE02F5E), 0).Move(rock.Crest), -.17f, .06f, .13f);
        return roses;
    }
}
