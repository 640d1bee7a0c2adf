/*
 * Builds the player's body, with its beards, and the starting clothes, and holds what the other
 * wearables rely on. The one Figure here supplies the rig, shapes the limbs and fits parts to head
 * and chest; OnTop and OnBack place hats and packs, and BuildLamp is lent to other headgear.
 * Builders model a part round a handy origin, finish its colours and only then hand it to one of
 * these fitting methods. Static initialisers run from top to bottom, so Figure and the colours
 * stand above the models, and Body must stay above Bodies, or the first entry there would be null.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// The player's figure: a body and the things that it wears from the start, each drawn by a renderer of its own on one
/// animator.
/// </summary>
[Content]
public static class Digger
{
    /// <summary>
    /// The field has the same name as its type. Inside this class Figure.BuildFeet therefore means
    /// this instance, while Figure.Toe means the static method of the type; elsewhere the instance
    /// has to be written as Digger.Figure.
    /// </summary>
    internal static readonly Figure Figure = new();

    private static readonly Color Trousers = Color.Hex(0x3F4A78);
    private static readonly Color Shirt = Color.Hex(0xF4F1EC);
    private static readonly Color Vest = Color.Hex(0x8F5630);
    private static readonly Color Boot = Color.Hex(0x5C3826);

    public static Rig Rig => Figure.Rig;

    /// <summary>The place where the load begins, seen from the bone of <see cref="J.Pack"/>.</summary>
    public static Vector3 LoadPlace { get; } = WorldScale.ToObject(new(0, .27f, -.18f));

    /// <summary>The digger's body. Shirt and sleeves take the renderer's tint.</summary>
    public static Model Body { get; } = Make("ginger", 0xC4713C);

    /// <summary>The same body with other beards, for players who meet other diggers.</summary>
    public static IReadOnlyList<Model> Bodies { get; } =
    [Body, Make("black", 0x3A3040), Make("white", 0xE4DCD2), Make("yellow", 0xE8B93E)];

    public static Model Helmet { get; } =
        Modeller.Make(() => BuildHelmet(Color.Hex(0xFFB92E), Color.Hex(0xFFD868)), Shading.Body);

    /// <summary>The same helmet in the renderer's tint.</summary>
    public static Model PaintedHelmet { get; } =
        Modeller.Make(() => BuildHelmet(Color.White, Color.White, tint: 1), Shading.Body);
    public static Model Waistcoat { get; } = Modeller.Make(BuildWaistcoat, Shading.Body);
    public static Model Boots { get; } = Modeller.Make(BuildBoots, Shading.Body);
    public static Model Backpack { get; } = Modeller.Make(BuildBackpack, Shading.Body);

    /// <summary>Puts on a hat whose brim is built round the origin.</summary>
    internal static Geometry OnTop(Geometry hat) => Figure.OnHead(hat.Turn(-7, 0, 0).Move(0, .352f, -.025f));

    /// <summary>Straps on a pack that is built round its own middle, the straps towards +z.</summary>
    internal static Geometry OnBack(Geometry pack) => pack.Move(0, .78f, -.36f).On(J.Pack);

    /// <summary>
    /// The lambda keeps the beard colour for the time when the builder runs, and is the only thing
    /// in which the bodies differ besides the name.
    /// </summary>
    private static Model Make(string name, uint beard) =>
        Modeller.Make(() => BuildBody(Color.Hex(beard)), Shading.Body, name: $"Digger {name}");

    private static Geometry BuildBody(Color beard)
    {
        var body = Figure.BuildLegs(Trousers).Add(Figure.BuildHips(Trousers));
        // Tint is called on torso and arms before they join the body. Called on the whole body, it
        // would let the renderer's tint colour skin, beard and trousers too.
        body.Add(Figure.BuildTorso(Shirt).Tint()).Add(Figure.BuildArms(Shirt).Tint());
        body.Add(Figure.BuildCuffs(Paints.Leather)).Add(Figure.BuildHands(Paints.Leather.Times(1.22f)));
        body.Add(BuildBelt());
        // These are the bare feet that show when no boots are worn; both sides are alike, so the
        // side is ignored.
        body.Add(Figure.BuildFeet(_ => Figure.Toe(Color.Hex(0xD9CDBE), .10f, .16f)));

        body.Add(Figure.OnHead(Faces.Build(Paints.Skin)));
        body.Add(Figure.OnHead(Faces.Brows(beard.Times(.86f)).Add(Faces.Moustache(beard.Times(1.2f)))));
        body.Add(Figure.OnHead(Faces.BackHair(beard)));
        // The beard goes to the jaw bone, unlike the other parts of the face, so it can move when
        // the jaw does.
        return body.Add(Figure.OnHead(Faces.Beard(beard), J.Jaw));
    }

    private static Geometry BuildBelt()
    {
        var belt = Lathe(14, Paints.Leather, (.285f, -.045f), (.30f, -.03f), (.30f, .03f), (.285f, .045f));
        // The ring is pressed into an oval before the buckle and pouch are added, so they keep
        // their proportions. Its front then lies at .30 * .86 = .258, and the buckle at .27 stands
        // out from it.
        belt.Scale(1.04f, 1, .86f).Add(Cube(.15f, .11f, .05f, Paints.Gold, .02f), 0, 0, .27f);
        belt.Add(Cube(.13f, .15f, .11f, Paints.Leather.Times(1.2f)), .27f, -.055f, .12f);
        return belt.Move(0, .535f, 0).On(J.Hips);
    }

    /// <summary>
    /// Shared by the plain and the painted helmet. With tint 1 the caller passes white for both
    /// colours, so that the renderer's tint is not mixed with the yellow enamel; with the default
    /// of 0 the given colours stay.
    /// </summary>
    private static Geometry BuildHelmet(Color enamel, Color edge, float tint = 0)
    {
        var helmet = Lathe(
                14,
                enamel,
                (.325f, -.015f),
                (.345f, -.005f),
                (.345f, .02f),
                (.295f, .035f),
                (.285f, .11f),
                (.235f, .205f),
                (.13f, .265f),
                (0, .28f)
            )
            .Smooth(38)
            .Scale(1, 1, 1.05f);
        // Nine points make a half circle in steps of 22.5 degrees, from (.325, .005) over (0,
        // .305) to (-.325, .005). The divisor 8 is the number of steps, one less than the points,
        // and has to change with the array.
        var ridge = new Vector2[9];
        for (var i = 0; i < ridge.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / 8);
            ridge[i] = new(cosine * .325f, .005f + sine * .30f);
        }
        // The outline is drawn across the head, so a quarter turn about the vertical axis makes
        // the ridge run from front to back. Its top at .305 stands .025 above the shell.
        helmet.Add(Extrude(.085f, .02f, edge, ridge).Turn(0, 90, 0));
        // The tint is set before the lamp is added, so a painted helmet keeps a lamp in its usual
        // colours.
        helmet.Tint(tint).Add(BuildLamp(), 0, .10f, .31f);
        return OnTop(helmet);
    }

    /// <summary>
    /// Faces +z round its own origin, and the caller decides where it sits. A new one is made on
    /// each call, because adding and moving change a Geometry in place. Only the lens glows.
    /// </summary>
    internal static Geometry BuildLamp()
    {
        var lamp = Cube(.16f, .13f, .06f, Paints.IronLow, .02f);
        lamp.Add(Lathe(9, Paints.IronHigh, (.085f, 0), (.10f, .05f), (.085f, .09f)).Turn(90, 0, 0), 0, 0, .01f);
        return lamp.Add(
            Lathe(9, Paints.LampLight, (.074f, 0), (.05f, .02f), (0, .03f)).Glow(1).Turn(90, 0, 0),
            0,
            0,
            .095f
        );
    }

    private static Geometry BuildWaistcoat()
    {
        // Because && binds before ||, this removes the front strip, .22 wide, and also all faces
        // above .235, wherever they are. The cut comes before the move, so the neck ends at a
        // height of .50.
        var vest = Blob(.345f, .285f, .272f, Vest, .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .11f || middle.Y > .235f)
            .Move(0, .265f, 0);
        foreach (var side in Side.Both)
        {
            vest.Add(
                Tube(
                        5,
                        Color.Hex(0xF2DDB4),
                        (new(side.Sign * .14f, .52f, .17f), .030f),
                        (new(side.Sign * .125f, .38f, .262f), .032f),
                        (new(side.Sign * .12f, .20f, .280f), .032f),
                        (new(side.Sign * .125f, .07f, .262f), .03f)
                    )
                    .Flat()
            );
            // The pockets turn outwards by 24 degrees, mirrored by side, to follow the curve of
            // the chest; unturned, their outer edges would stick out.
            vest.Add(
                Cube(.14f, .10f, .05f, Vest.Times(1.25f), .02f).Turn(0, side.Sign * 24, 0),
                side.Sign * .225f,
                .21f,
                .245f
            );
        }
        vest.AddFine(Ball(.028f, .028f, .02f, Paints.Gold, 0), 0, .26f, .262f);
        vest.AddFine(Ball(.028f, .028f, .02f, Paints.Gold, 0), 0, .16f, .266f);
        var scarf = Lathe(10, Color.Hex(0xFFF1DA), (.16f, .50f), (.215f, .54f), (.19f, .59f), (.12f, .60f));
        return Figure.OnChest(vest.Add(scarf.Scale(1, 1, .92f).Smooth(40)));
    }

    private static Geometry BuildBoots() =>
        Figure.BuildFeet(_ =>
        {
            var boot = Lathe(9, Boot, (.135f, .06f), (.14f, .17f), (.155f, .19f), (.155f, .235f), (.12f, .24f));
            boot.Smooth(30).Add(Figure.Toe(Boot.Times(1.15f), .135f, .205f));
            // The sole is .05 thick with its middle at .025, so its underside lies exactly at
            // height 0.
            return boot.Add(Cube(.27f, .05f, .40f, Color.Hex(0x33221C), .02f), .005f, .025f, .07f);
        });

    private static Geometry BuildBackpack()
    {
        var canvas = Color.Hex(0xA9733F);
        var flap = Color.Hex(0xC98F52);
        var pack = Cube(.44f, .46f, .26f, canvas, .07f);
        pack.Add(Cube(.46f, .17f, .29f, flap, .05f).Turn(-6, 0, 0), 0, .185f, 0);
        pack.Add(Cube(.24f, .19f, .08f, flap), 0, -.08f, -.15f);
        // The blanket roll is made upright and laid on its side by the turn of 90 degrees. The
        // leather loops below use the same turn, height and depth with a radius of .10 against
        // .095, so they wrap round it; move one and the other must follow.
        var roll = Lathe(9, Color.Hex(0x4FA08B), (.08f, -.30f), (.095f, -.28f), (.095f, .28f), (.08f, .30f)).Smooth(30);
        pack.Add(roll.Turn(0, 0, 90), 0, -.27f, -.04f);
        foreach (var side in Side.Both)
        {
            pack.Add(Cube(.05f, .40f, .30f, Paints.Leather, .014f), side.Sign * .14f, .04f, -.005f);
            pack.AddFine(
                Lathe(9, Paints.Leather, (.10f, -.02f), (.10f, .02f)).Turn(0, 0, 90),
                side.Sign * .15f,
                -.27f,
                -.04f
            );
        }
        return OnBack(pack);
    }
}
