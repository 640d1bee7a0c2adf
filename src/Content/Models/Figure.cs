using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// A person's measures. Joints and pieces of the body follow from them, so that everybody shares their clips. The
/// standard ones are the digger's.
/// </summary>
internal sealed class Figure
{
    private readonly Lazy<Rig> _rig;

    public Figure() => _rig = new(MakeRig);

    /// <summary>The height of the hips, in metres.</summary>
    public float Legs { get; init; } = .46f;

    /// <summary>Metres from the hips to the neck.</summary>
    public float Torso { get; init; } = .54f;

    /// <summary>How broad the body is: 1 is as broad as the digger.</summary>
    public float Girth { get; init; } = 1;

    /// <summary>How deep the body is: 1 is as deep as the digger; above that there is a belly.</summary>
    public float Depth { get; init; } = 1;

    public float Arms { get; init; } = 1;

    /// <summary>How thick arms and legs are.</summary>
    public float Limbs { get; init; } = 1;

    public float Head { get; init; } = 1;

    /// <summary>How far the head is pushed forward, for people who stoop.</summary>
    public float Stoop { get; init; }

    /// <summary>
    /// The place where <see cref="J.Pack"/> turns, for people who carry something else there than a bag on their back.
    /// </summary>
    public Vector3? Pack { get; init; }

    public Rig Rig => _rig.Value;
    public float Neck => Legs + Torso;

    private Vector3 Shoulder => new(.31f * Girth + .04f, Neck - .10f, 0);
    private Vector3 Elbow => Shoulder + new Vector3(.07f, -.23f * Arms, 0);
    private Vector3 Wrist => Shoulder + new Vector3(.10f, -.42f * Arms, .02f);
    private Vector3 Fist => Shoulder + new Vector3(.10f, -.50f * Arms, .04f);
    private float LegPlace => .15f * (.5f + Girth * .5f);

    /// <summary>Places a piece that is built round the neck's joint.</summary>
    public Geometry OnHead(Geometry piece, J joint = J.Head) => piece.Scale(Head).Move(0, Neck, .02f + Stoop).On(joint);

    /// <summary>Places a piece that is built round the hips and made for the digger's chest.</summary>
    public Geometry OnChest(Geometry piece, J joint = J.Chest) =>
        piece.Scale(Girth, Torso / .54f, Girth * Depth).Move(0, Legs, 0).On(joint);

    /// <summary>
    /// Puts a tool into the right fist: its handle runs up from the grip at the origin, its face looks to +z.
    /// </summary>
    public Geometry InHand(Geometry tool) => tool.Turn(118, 0, 0).Move(-Fist.X, Fist.Y, Fist.Z).On(J.Tool);

    /// <summary>The same in the left fist, hanging on the hand itself.</summary>
    public Geometry InLeftHand(Geometry tool) => tool.Turn(118, 0, 0).Move(Fist).On(J.HandL);

    public Geometry BuildLegs(Color cloth)
    {
        var legs = new Geometry();
        foreach (var side in Side.Both)
        {
            var x = side.Sign * LegPlace;
            var leg = Tube(
                8,
                cloth.Times(.88f),
                (new(x * .9f, Legs + .08f, 0), .10f * Limbs),
                (new(x, Legs - .02f, 0), .145f * Limbs),
                (new(x * 1.03f, Legs * .59f, .01f), .125f * Limbs),
                (new(x * 1.06f, .14f, 0), .112f * Limbs)
            );
            legs.Add(leg.Between(side.Leg, side.Shin, point => .5f + (point.Y - Legs * .59f) / .14f));
        }
        return legs;
    }

    /// <summary>Legs that stand closer together, so that they stay under the skirt.</summary>
    public Geometry BuildLegsInSkirt(Color cloth) => BuildLegs(cloth).Scale(.85f, 1, 1);

    public Geometry BuildHips(Color cloth) =>
        Blob(.275f * Girth, .17f, .22f * Girth * Depth, cloth.Times(.94f), .75f).Move(0, Legs + .03f, 0).On(J.Hips);

    /// <summary>Both feet, each built round the point on the ground below its ankle.</summary>
    public Geometry BuildFeet(Func<Side, Geometry> build)
    {
        var feet = new Geometry();
        foreach (var side in Side.Both)
            feet.Add(build(side).Move(side.Sign * LegPlace * 1.07f, 0, 0).On(side.Foot));
        return feet;
    }

    public Geometry BuildShoes(Color leather) =>
        BuildFeet(_ =>
            Lathe(9, leather, (.12f, .06f), (.125f, .16f), (.13f, .18f))
                .Smooth(40)
                .Add(Toe(leather.Times(1.12f), .12f, .19f))
                .Scale(Limbs, 1, Limbs)
        );

    /// <summary>A rounded tip with a flat sole.</summary>
    public static Geometry Toe(Color color, float width, float length) =>
        Blob(width, .10f, length, color, .7f, 10, 6)
            .Warp(point => point with { Y = MathF.Max(point.Y, -.082f) })
            .Move(0, .085f, .07f);

    public Geometry BuildTorso(Color cloth)
    {
        // The torso is wider below than above, so that it sits on the hips like a bag.
        var torso = Blob(.33f, .31f, .255f, cloth, .72f, 14, 8)
            .Warp(point =>
            {
                var low = MathF.Max(0, -point.Y / .3f);
                return new(point.X * (1 - .10f * low), point.Y, point.Z * (1 + .12f * low));
            });
        return OnChest(torso.Move(0, .28f, 0));
    }

    public Geometry BuildArms(Color sleeve, float cut = 1)
    {
        var arms = new Geometry();
        foreach (var side in Side.Both)
        {
            var shoulder = Sided(Shoulder, side);
            var elbow = Sided(Elbow, side);
            var wrist = Vector3.Lerp(elbow, Sided(Wrist, side), cut);
            var radius = .098f * Limbs;
            var arm = Tube(
                8,
                sleeve,
                (shoulder + (shoulder - elbow) * .15f, radius * .7f),
                (shoulder, radius * 1.12f),
                (Vector3.Lerp(shoulder, elbow, .5f), radius * 1.06f),
                (elbow, radius * .98f),
                (Vector3.Lerp(elbow, wrist, .5f), radius),
                (wrist, radius * .92f)
            );
            arms.Add(arm.Between(side.Arm, side.Forearm, point => .5f + (point.Y - elbow.Y) * 7));
        }
        return arms;
    }

    /// <summary>Bare forearms below rolled sleeves.</summary>
    public Geometry BuildForearms(Color skin)
    {
        var arms = new Geometry();
        foreach (var side in Side.Both)
        {
            var from = Vector3.Lerp(Sided(Shoulder, side), Sided(Elbow, side), .8f);
            arms.Add(
                Tube(
                        7,
                        skin,
                        (from, .07f * Limbs),
                        (Sided(Elbow, side), .08f * Limbs),
                        (Sided(Wrist, side), .072f * Limbs)
                    )
                    .Between(side.Arm, side.Forearm, point => .5f + (point.Y - Elbow.Y) * 7)
            );
        }
        return arms;
    }

    public Geometry BuildHands(Color color, float size = 1)
    {
        var hands = new Geometry();
        foreach (var side in Side.Both)
        {
            var fist = Blob(.105f, .115f, .115f, color, .68f, 9, 6);
            fist.Add(Ball(.045f, .06f, .045f, color), -side.Sign * .082f, .015f, .07f);
            hands.Add(fist.Scale(size * Limbs).Move(Sided(Fist, side)).On(side.Hand));
        }
        return hands;
    }

    public Geometry BuildCuffs(Color color)
    {
        var cuffs = new Geometry();
        foreach (var side in Side.Both)
        {
            var cuff = Lathe(9, color, (.105f, -.04f), (.128f, -.02f), (.128f, .035f), (.10f, .05f)).Scale(Limbs);
            cuffs.Add(cuff.Move(Sided(Wrist, side) + new Vector3(0, .04f, 0)).On(side.Forearm));
        }
        return cuffs;
    }

    private static Vector3 Sided(Vector3 place, Side side) => place with { X = place.X * side.Sign };

    private Rig MakeRig()
    {
        var (shoulder, elbow, wrist, fist) = (Shoulder, Elbow, Wrist, Fist);
        var pack = Pack ?? new(0, Legs + .32f, -.24f * Girth * Depth);
        return new(
            WorldScale.UnitsPerMetre,
            (J.Hips, 0, Legs, 0),
            (J.Chest, 0, Legs + .10f, 0),
            (J.Head, 0, Neck, .02f + Stoop),
            (J.ArmR, -shoulder.X, shoulder.Y, shoulder.Z),
            (J.ForeR, -elbow.X, elbow.Y, elbow.Z),
            (J.HandR, -wrist.X, wrist.Y, wrist.Z),
            (J.LegR, -LegPlace, Legs - .02f, 0),
            (J.ShinR, -LegPlace * 1.03f, Legs * .59f, .01f),
            (J.FootR, -LegPlace * 1.06f, .11f, 0),
            (J.Tool, -fist.X, fist.Y, fist.Z),
            (J.Pack, pack.X, pack.Y, pack.Z),
            (J.Jaw, 0, Neck + .06f * Head, .14f * Head + Stoop)
        );
    }
}
