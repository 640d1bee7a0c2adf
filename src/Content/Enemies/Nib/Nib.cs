/*
 * Models the small clerk from shared clerk parts, in his own colours and proportions. Body passes
 * the figure and Build to Character, and Build adds tie, head, jaw and pen to the common body,
 * each on the joint that should carry it.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Big ears, a pen behind one, another in the fist.</summary>
[Content]
public static class Nib
{
    public static Character Body { get; } =
        new(
            "Nib",
            new()
            {
                Legs = .33f,
                Torso = .42f,
                Girth = .72f,
                Limbs = .72f,
                Head = 1.02f,
                Stoop = .08f,
            },
            Build
        );

    private static Geometry Build(Figure figure)
    {
        var skin = Color.Hex(0x86BF3F);
        var body = Clerks.BuildBody(figure, skin, Color.Hex(0x5A4A66), Color.Hex(0x463C58));
        body.Add(figure.OnChest(Clerks.Tie(Paints.Wax).Turn(-8, 0, 0).Move(0, .47f, .25f)));
        var head = ClerkHead.Build(skin);
        // He turns before he moves: the quill is tilted at the origin and then set .20 to the
        // side, behind the ear.
        head.Add(Clerks.Quill(Color.White, .5f).Turn(-12, 0, 0).Turn(0, 0, -62).Move(.20f, .36f, .10f));
        // Three spikes from front to back, each smaller, lower and leaning further: the first is
        // .17 tall at -26 degrees, the last .11 at -70.
        for (var i = 0; i < 3; i++)
            head.Add(
                Lathe(4, Color.Hex(0x3F5F2A), (.05f - .01f * i, 0), (0, .17f - .03f * i)).Turn(-26 - i * 22, 0, 0),
                0,
                .39f - .035f * i,
                .04f - .10f * i
            );
        // The jaw has its own joint, so it can move without the head.
        body.Add(figure.OnHead(head)).Add(figure.OnHead(ClerkHead.Jaw(skin), J.Jaw));

        // The pen is built along Y around the fist at the origin, with the point at .66, or .73
        // after the final scaling. Only the metal nib is flattened to .6 in Z.
        var pen = Lathe(7, Color.Hex(0x2F5FB0), (.035f, -.24f), (.05f, -.16f), (.05f, .30f), (.038f, .34f));
        pen.Add(Lathe(7, Paints.Gold, (.054f, .26f), (.054f, .31f)));
        pen.Add(Lathe(5, Paints.IronHigh, (.036f, .34f), (.055f, .44f), (0, .66f)).Scale(1, 1, .6f));
        return body.Add(figure.InHand(pen.Scale(1.1f)));
    }
}
