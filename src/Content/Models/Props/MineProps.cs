/*
 * Builds the brazier and its fire, barrel, crate, rails, cart, buffer and mushrooms from boxes,
 * planks and lathed shapes. Each builder changes one Geometry in place and returns it to
 * Modeller.Make. The fire is a model apart from the brazier but uses the same origin, so its
 * heights depend on the bowl's. Cart and rails likewise share the distance of .38 from the middle.
 * Where things should look uneven, numbers come from the loop counter or from Noise.Hash of it.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The things that diggers leave standing about in every cave.</summary>
[Content]
public static class MineProps
{
    public static Model Brazier { get; } = Modeller.Make(BuildBrazier);

    /// <summary>The fire of the brazier: at the same place, without a shadow.</summary>
    public static Model Flames { get; } = Modeller.Make(BuildFlames, Shading.None);
    public static Model Barrel { get; } = Modeller.Make(BuildBarrel);
    public static Model Crate { get; } = Modeller.Make(BuildCrate);

    /// <summary>Rails of 2.4 metres (3.94 units) along z.</summary>
    public static Model Rails { get; } = Modeller.Make(() => BuildRails(2.4f));

    /// <summary>A cart whose load takes the tint.</summary>
    public static Model Cart { get; } = Modeller.Make(BuildCart);
    public static Model Buffer { get; } = Modeller.Make(BuildBuffer);
    public static Model Mushrooms { get; } = Modeller.Make(BuildMushrooms);

    private static Geometry BuildBrazier()
    {
        var brazier = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            // Each leg goes from .34 on one side to .1 on the other, so all three cross on the
            // axis at y 1.02 * .34 / .44 = .79, right under the bowl, which starts at .80.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3);
            brazier.Add(
                Tube(
                        5,
                        Paints.WoodLow,
                        (new(cosine * .34f, 0, sine * .34f), .045f),
                        (new(cosine * -.1f, 1.02f, sine * -.1f), .035f)
                    )
                    .Flat()
            );
        }
        brazier.Add(
            Lathe(
                8,
                Paints.Iron,
                (.08f, .80f),
                (.24f, .90f),
                (.30f, 1.06f),
                (.33f, 1.08f),
                (.33f, 1.12f),
                (.24f, 1.10f)
            )
        );
        return brazier.Add(Lathe(7, Color.Hex(0xFF6A1E), (.22f, 1.08f), (.12f, 1.16f), (0, 1.17f)).Glow(.9f));
    }

    private static Geometry BuildFlames()
    {
        (float X, float Z, float Radius, float Height)[] tongues =
        [
            (0, 0, .17f, .62f),
            (.09f, .06f, .11f, .42f),
            (-.10f, .03f, .11f, .46f),
            (.01f, -.10f, .10f, .36f),
        ];
        var flames = new Geometry();
        foreach (var (x, z, radius, height) in tongues)
        {
            var tongue = Lathe(
                6,
                Paints.Flame,
                (radius * .55f, 0),
                (radius, height * .22f),
                (radius * .62f, height * .55f),
                (0, height)
            );
            // The gradient counts from the tongue's own foot, so it is set before the tongue is
            // placed at 1.08, the height of the embers' lower edge.
            flames.Add(tongue.Gradient(0, height * .8f, Paints.FlameHigh, Color.Hex(0xFF7A22)), x, 1.08f, z);
        }
        // How far a point sways grows with its height in the model: 0 up to y 1.1, then rising to
        // about .96 at the tallest tip, 1.08 + .62 = 1.70. The foot of the fire thus stays in the
        // bowl.
        return flames.Glow(1).Sway(middle => Math.Clamp((middle.Y - 1.1f) * 1.6f, 0, 1));
    }

    internal static Geometry BuildBarrel()
    {
        var barrel = Lathe(10, Paints.Wood, (.25f, 0), (.32f, .2f), (.34f, .4f), (.32f, .6f), (.25f, .8f));
        var stave = 0;
        // Faces go by turns a little lighter and a little darker. This has to run before the hoops
        // are added, or they would be painted as wood too.
        barrel.Each(face =>
            Array.Fill(face.Colors, Paints.Wood.Mix(stave++ % 2 == 0 ? Paints.WoodHigh : Paints.WoodLow, .28f))
        );
        foreach (var height in (float[])[.13f, .60f])
        {
            var hoop = Lathe(10, Paints.Iron, (.305f, 0), (.335f, .02f), (.335f, .08f), (.305f, .1f));
            barrel.Add(hoop, 0, height, 0);
        }
        return barrel;
    }

    internal static Geometry BuildCrate()
    {
        // IsLow is read while the crate is built, so the result depends on the detail in force at
        // that moment. It chooses the colour of the box here and the number of lid boards below.
        var crate = Cube(.62f, .62f, .62f, DetailScope.IsLow ? Paints.Wood : Paints.WoodLow).Move(0, .34f, 0);
        for (var turn = 0; turn < 4; turn++)
        {
            // The sides overlap at the corners, and would flicker at one height.
            var step = turn % 2 * .005f;
            // Each side is built at the front, at z .32, and then turned into its place about the
            // y axis.
            var side = new Geometry().AddFine(Boards(.6f, .52f, .05f, 4, turn * 5), 0, .34f, .32f);
            side.Add(Plank(.70f, .10f, .08f, turn + 2), 0, .06f + step, .335f);
            side.Add(Plank(.70f, .10f, .08f, turn + 4), 0, .62f + step, .335f);
            crate.Add(side.Turn(0, turn * 90, 0));
        }
        return crate.Add(Boards(.6f, .05f, .6f, DetailScope.IsLow ? 2 : 4, 9), 0, .655f, 0);
    }

    internal static Geometry BuildRails(float length)
    {
        var rails = new Geometry();
        // The cast cuts off the fraction: 2.4 / .46 = 5.2 gives 5 sleepers. A length under .46
        // gives none, only the rails.
        var sleepers = (int)(length / .46f);
        for (var i = 0; i < sleepers; i++)
        {
            var sleeper = Plank(1.14f, .07f, .2f, i + 9).Turn(0, (Noise.Hash(i, 1, 1) - .5f) * 8, 0);
            // The sleepers lie at -.96, -.48, 0, .48 and .96 for a length of 2.4. Half a step is
            // left at both ends, so pieces laid end to end keep the same spacing.
            rails.Add(sleeper, 0, .035f, ((i + .5f) / sleepers - .5f) * length);
        }
        foreach (var side in (float[])[-1, 1])
            rails.Add(Cube(.07f, .08f, length, Paints.IronHigh, .012f), side * .38f, .11f, 0);
        return rails;
    }

    private static Geometry BuildCart()
    {
        var body = Solid.Box(new(-.48f, .30f, -.62f), new(.48f, .92f, .62f));
        // Four planes through the upper edges lean inwards towards the bottom: at y .30 the half
        // width is .48 - .35 * .62 = .263. The result is assigned back to body, unlike calls on a
        // Geometry.
        foreach (var (x, z) in ((float, float)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
            body = body.CutThrough(new(x * .48f, .92f, z * .62f), new(x, -.35f, z));
        // Bevel comes after the cuts, so that it works on the slanted edges; Paint then tells
        // bevels from sides by their kind and makes them lighter.
        var cart = body.Bevel(.03f)
            .Paint((kind, _, _) => kind == SideKind.Bevel ? Paints.IronHigh.Times(.9f) : Paints.Iron);
        foreach (var side in (float[])[-1, 1])
        {
            cart.Add(Cube(.08f, .1f, 1.34f, Paints.IronHigh, .015f), side * .49f, .93f, 0);
            cart.Add(Cube(1.06f, .1f, .08f, Paints.IronHigh, .015f), 0, .93f, side * .63f);
            foreach (var end in (float[])[-1, 1])
            {
                var wheel = Lathe(10, Paints.IronLow, (.17f, -.04f), (.17f, .04f), (.07f, .06f));
                // The sign of the turn points the wheel's narrow hub outwards on both sides of the
                // cart.
                cart.Add(wheel.Turn(0, 0, -90 * side), side * .38f, .27f, end * .34f);
            }
        }
        for (var i = 0; i < 13; i++)
        {
            var size = .10f + Noise.Hash(i, 1) * .07f;
            // Lumps 0, 3, 6, 9 and 12 are plain rock and the other eight are ore. Only ore is
            // tinted, and its grey lets the tint decide the colour.
            var isOre = i % 3 != 0;
            // The shade follows the normal: 1.05 for faces that look up, .65 for those that look
            // down.
            var lump = Solid
                .Rock(new(size), 9, i)
                .Paint((_, normal, _) => (isOre ? ColorMath.Grey(.85f) : Paints.Rock).Times(.85f + .2f * normal.Y));
            if (isOre)
                lump.Tint().Glow(.45f).Gloss(.8f);
            cart.Add(
                lump,
                (Noise.Hash(i, 2) - .5f) * .66f,
                .93f + Noise.Hash(i, 3) * .12f,
                (Noise.Hash(i, 4) - .5f) * .95f
            );
        }
        return cart;
    }

    private static Geometry BuildBuffer()
    {
        var buffer = Plank(1.3f, .26f, .22f, 1, .04f).Move(0, .62f, 0);
        foreach (var side in (float[])[-1, 1])
        {
            buffer.Add(Plank(.2f, .8f, .2f, 3, .03f), side * .42f, .4f, -.02f);
            // The brace leans back towards -z, behind the beam; the wax discs sit on its front at
            // z .11.
            buffer.Add(Plank(.16f, .95f, .16f, 2).Turn(42, 0, 0), side * .42f, .34f, -.36f);
            buffer.Add(Lathe(8, Paints.Wax, (.12f, 0), (.12f, .08f)).Turn(90, 0, 0), side * .42f, .62f, .11f);
        }
        return buffer;
    }

    private static Geometry BuildMushrooms()
    {
        var mushrooms = new Geometry();
        for (var i = 0; i < 3; i++)
        {
            // The first is full size and stands in the middle; the others get .6 and .75 and stand
            // .22 away.
            var size = i == 0 ? 1 : .45f + .15f * i;
            var mushroom = Tube(
                6,
                Color.Hex(0xF3E3D0),
                (new(0, 0, 0), .07f),
                (new(.02f, .16f, 0), .05f),
                (new(.03f, .3f, 0), .055f)
            );
            var cap = Lathe(8, Color.Hex(0x47D7E8), (.06f, .26f), (.20f, .25f), (.19f, .33f), (.12f, .42f), (0, .46f));
            // Scale works from the origin, where the foot is, so it must come before the mushroom
            // is placed: a small one still stands on the ground.
            mushroom.Add(cap.Glow(.35f).Smooth(40)).Scale(size);
            var away = i == 0 ? 0 : .22f;
            mushrooms.Add(mushroom, MathF.Cos(i * 2.5f + 1) * away, 0, MathF.Sin(i * 2.5f + 1) * away);
        }
        return mushrooms;
    }
}
