/*
 * Builds the models of the market's houses and of one closed stall from simple solids. The houses
 * share one recipe, Build, and differ only in three colours and a seed. The helpers shape a
 * shutter, an awning and a dark window round their own origins, and Build then moves them onto the
 * front wall. Add changes the geometry on which it is called, so its result is often ignored here.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>
/// The houses round the market, which have all let their shutters down. Somebody upstairs can't sleep.
/// </summary>
[Content]
public static class MarketHouses
{
    /// <summary>
    /// Stays above the models: static initialisers run from top to bottom, and a shutter built
    /// during theirs would otherwise get a default colour.
    /// </summary>
    private static readonly Color Shutter = Color.Hex(0x6F8296);

    /// <summary>Houses, 3.6 metres wide, with a shop below.</summary>
    public static IReadOnlyList<Model> All { get; } =
    [
        Modeller.Make(() => Build(0xC9503C, 0xF6E3D2, 0xE9503F, 31), Shading.Building, "Market house of the baker"),
        Modeller.Make(() => Build(0x3F6FA8, 0xE9E4D4, 0x3F9E8C, 32), Shading.Building, "Market house of the grocer"),
        Modeller.Make(() => Build(0x8A5FA8, 0xF3DFC0, 0xF0A93C, 33), Shading.Building, "Market house of the hatter"),
        Modeller.Make(() => Build(0x4F8A6A, 0xF1D9C9, 0x4489C8, 34), Shading.Building, "Market house of the chandler"),
    ];

    /// <summary>A market stall that has been shut for the night, with a note that nobody believes.</summary>
    public static Model ShutStall { get; } = Modeller.Make(BuildShutStall);

    /// <summary>
    /// The seed does more than vary the timber: whether it is even decides which window is lit and
    /// where the chimney stands. Neighbouring seeds, such as 31 and 32, therefore give mirrored
    /// houses.
    /// </summary>
    private static Geometry Build(uint roof, uint plaster, uint cloth, int seed)
    {
        const float Width = 3.6f;
        const float Depth = 2.4f;
        const float Height = 3.2f;
        const float Front = Depth / 2;

        var builder = new HouseBuilder(Color.Hex(roof), seed)
        {
            Width = Width,
            Depth = Depth,
            Height = Height,
            RoofHeight = 1.7f,
            Plaster = Color.Hex(plaster),
        };
        // The walls are centred at 2 and 3.2 high, so they reach from .4 to 3.6. The door starts
        // at that same .4.
        var house = builder.BuildFoundation().Add(Cube(Width, Height, Depth, builder.Plaster, .04f), 0, 2, 0);
        house.Add(builder.BuildFrame()).Add(builder.BuildGable()).Add(builder.BuildRoof());
        house.Add(Plank(Width + .3f, .2f, .24f, seed, .04f), 0, 2.15f, Front + .05f);
        house.Add(BuildShutter(1.9f, 1.45f), .55f, .46f, Front + .03f);
        house.Add(RolledAwning(2.2f, Color.Hex(cloth)), .55f, 2.02f, Front + .2f);
        house.Add(HouseBuilder.BuildDoor(Color.Hex(cloth).Times(.62f)), -1.15f, .4f, Front);
        // One of the neighbours is up late.
        house.Add(seed % 2 == 0 ? Dark(HouseBuilder.BuildWindow()) : HouseBuilder.BuildWindow(), -.9f, 2.85f, Front);
        // The test is the reverse of the one for the left window, so one of the two is darkened in
        // each house. Seed 31 keeps the left one lit and has its chimney at -1; seed 32 has both
        // on the right.
        return house
            .Add(seed % 2 == 0 ? HouseBuilder.BuildWindow() : Dark(HouseBuilder.BuildWindow()), .9f, 2.85f, Front)
            .Add(HouseBuilder.BuildChimney(), seed % 2 == 0 ? 1 : -1, 3.7f, -.4f);
    }

    /// <summary>
    /// Puts out a window by changing its glowing faces in place. Faces without glow are left as
    /// they are, so the frame keeps its colours.
    /// </summary>
    private static Geometry Dark(Geometry window) =>
        window.Each(face =>
        {
            if (face.Glow <= 0)
                return;
            face.Glow = 0;
            Array.Fill(face.Colors, Color.Hex(0x46557C));
        });

    /// <summary>A shutter whose lower edge is at the origin.</summary>
    private static Geometry BuildShutter(float width, float height)
    {
        var rows = DetailScope.IsLow ? 4 : 8;
        var shutter = Cube(width + .14f, height + .08f, .06f, Paints.IronLow, 0).Move(0, height / 2, -.01f);
        // Each slat fills 86 % of its row, and the iron behind shows in the gaps. Fewer rows make
        // taller slats, so the shutter keeps its height at low detail.
        for (var row = 0; row < rows; row++)
            shutter.Add(
                Cube(width, height / rows * .86f, .08f, Shutter.Times(row % 2 == 0 ? 1 : .9f), 0).Turn(10, 0, 0),
                0,
                (row + .5f) * height / rows,
                .03f
            );
        shutter.Add(Cube(.16f, .14f, .1f, Paints.Gold, .02f), 0, .08f, .1f);
        return shutter.Add(Cube(.5f, .3f, .02f, Paints.Paper, 0).Turn(0, 0, -7), width * .2f, height * .62f, .1f);
    }

    private static Geometry RolledAwning(float width, Color cloth)
    {
        const int Stripes = 7;

        var roll = new Geometry();
        for (var i = 0; i < Stripes; i++)
        {
            var stripe = Lathe(6, i % 2 == 0 ? cloth : Paints.Plaster, (.12f, 0), (.12f, width / Stripes));
            // A lathe grows along y, and the turn lays it towards -x. Each stripe therefore starts
            // at its right end: at a width of 2.2 the first runs from 1.1 to .79, and the last
            // ends at -1.1.
            roll.Add(stripe.Turn(0, 0, 90), width / 2 - i * width / Stripes, 0, 0);
        }
        return roll;
    }

    private static Geometry BuildShutStall()
    {
        var stall = Plank(2.1f, .1f, .9f, 3, .03f).Move(0, .8f, .2f).Add(Boards(2, .7f, .06f, 5, 2), 0, .4f, .6f);
        foreach (var side in (float[])[-1, 1])
        {
            stall.Add(Plank(.11f, 1.9f, .11f, 4), side, .95f, .1f);
            stall.Add(Plank(.11f, 2.2f, .11f, 6), side, 1.1f, -.7f);
        }
        stall.Add(TownBuildings.Awning(2.4f, 1.1f, Color.Hex(0x5A7FA8), 5), 0, 2.1f, -.35f);
        // Tucked up to the chin.
        var sheet = Blob(1, .3f, .42f, Color.Hex(0xDCD6E6), .5f, 10, 5).Move(0, .92f, .15f);
        // The board's top is at .85, so this removes the part of the blob that would hang through
        // it. The cut comes before the jitter, which would otherwise shift the faces that it
        // tests.
        return stall
            .Add(sheet.Drop((middle, _) => middle.Y < .84f).Jitter(.05f))
            .Add(Cube(.4f, .28f, .03f, Paints.Paper, 0).Turn(-8, 0, 5), .5f, .52f, .65f);
    }
}
