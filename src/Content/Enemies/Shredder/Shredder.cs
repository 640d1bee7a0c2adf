/*
 * Models the rat as one Geometry on a small, stooping Figure. Body hands Build to Character as a
 * callback. Build starts with the limbs and torso in fur, then adds waistcoat, head, grin, jaw and
 * tail, each tied to the joint it should follow. Add changes the geometry it is called on, which
 * is why several results are dropped and body still grows.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A rat that has eaten a contract.</summary>
[Content]
public static class Shredder
{
    public static Character Body { get; } =
        new(
            "Shredder",
            new()
            {
                Legs = .20f,
                Torso = .24f,
                Girth = .58f,
                Arms = .55f,
                Limbs = .6f,
                Stoop = .14f,
            },
            Build
        );

    private static Geometry Build(Figure figure)
    {
        var fur = Color.Hex(0x8A6F74);
        var body = figure
            .BuildLegs(fur)
            .Add(figure.BuildHips(fur))
            .Add(figure.BuildTorso(fur))
            .Add(figure.BuildArms(fur));
        body.Add(figure.BuildHands(Color.Hex(0xE0A8A0), 1.1f))
            .Add(figure.BuildFeet(_ => Figure.Toe(Color.Hex(0xE0A8A0), .10f, .22f)));
        // Drop removes the front and the top of the blob, which leaves an open waistcoat. It tests
        // coordinates before the Move, so the cut at .18 ends up at .44 on the chest.
        body.Add(
            figure.OnChest(
                Blob(.35f, .28f, .28f, Color.Hex(0x6C7A9A), .7f, 10, 6)
                    .Drop((middle, _) => middle.Z > .1f || middle.Y > .18f)
                    .Move(0, .26f, 0)
            )
        );

        var head = Blob(.27f, .20f, .24f, fur, .85f, 12, 7)
            .Move(0, .18f, .04f)
            .Add(Blob(.15f, .12f, .20f, fur.Times(1.12f), .85f, 10, 6), 0, .14f, .27f);
        // The nose sits on the tip of the snout: .27 for its centre plus .20 for its depth gives
        // .47.
        head.Add(Ball(.05f, Color.Hex(0xE0808A)), 0, .20f, .47f);
        // Multiplying by side.Sign mirrors X and the sideways turn, so one set of numbers serves
        // both halves.
        foreach (var side in Side.Both)
        {
            head.Add(
                Lathe(9, fur, (.15f, -.02f), (.17f, 0), (.15f, .02f)).Turn(78, side.Sign * 18, 0),
                side.Sign * .24f,
                .36f,
                -.02f
            );
            // The pink disc lies .025 further forward than the ear, otherwise the fur would cover
            // it.
            head.Add(
                Lathe(9, Color.Hex(0xE0A8A0), (.11f, 0), (.11f, .012f)).Turn(78, side.Sign * 18, 0),
                side.Sign * .243f,
                .36f,
                .005f
            );
            head.Add(Ball(.045f, .055f, .03f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .11f, .27f, .235f)
                .Add(Ball(.02f, .03f, .012f, Paints.Ink, 0), side.Sign * .10f, .27f, .265f);
            // Both whiskers start at height .16; the first ends at .20 and the second at .12, so
            // they spread.
            for (var i = 0; i < 2; i++)
                head.AddFine(
                    Carpentry.Bar(
                        new(side.Sign * .08f, .16f, .40f),
                        new(side.Sign * .30f, .20f - i * .08f, .40f),
                        .006f,
                        Paints.Paper,
                        3
                    )
                );
        }
        body.Add(figure.OnHead(head));
        // The grin: a strip of paper cut into teeth, right across the snout.
        var grin = new Vector2[17];
        // Even points are tips at -.07, odd ones notches at 0, from X -.238 to .238: eight teeth.
        for (var i = 0; i < 15; i++)
            grin[i] = new((i - 7) * .034f, i % 2 == 0 ? -.07f : 0);
        // The last two points run back along the top from right to left. Swapped, they would make
        // the outline cross itself.
        grin[15] = new(.24f, .035f);
        grin[16] = new(-.24f, .035f);
        // Bends the flat strip round the snout: at X .24 it goes back by .0576 * 4.2, about .24.
        var teeth = Extrude(.02f, 0, Color.White, grin)
            .Warp(point => point with { Z = point.Z - point.X * point.X * 4.2f });
        body.Add(figure.OnHead(teeth.Glow(.1f).Move(0, .07f, .43f)));
        // Bound to J.Jaw, so it opens with the Bite clip, while the grin stays with the head.
        body.Add(figure.OnHead(Blob(.16f, .05f, .17f, fur.Times(.8f), .8f, 10, 5).Move(0, .015f, .22f), J.Jaw));
        var tail = Tube(
            5,
            Color.Hex(0xE0A8A0),
            (new(0, .22f, -.12f), .045f),
            (new(.08f, .12f, -.36f), .035f),
            (new(-.05f, .2f, -.58f), .024f),
            (new(.06f, .34f, -.68f), .008f)
        );
        return body.Add(tail.On(J.Hips));
    }
}
