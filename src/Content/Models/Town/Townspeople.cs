/*
 * Defines the people of the town as Characters, each from a name, a set of body proportions and a
 * builder that receives a Figure and returns one Geometry. A builder starts with the body, adds
 * arms and hands, then clothes placed by OnChest, and last a head that is put together round its
 * own origin and placed by OnHead. Named people mostly start from Dress, while villagers collect
 * their cloth parts first and call Tint before anything else is added. Add, Warp and Paint change
 * the geometry they are called on, so the order of steps decides what a later step touches. Find
 * searches the named people only, and All joins them with the villagers.
 */
using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>Everybody in Lower Tuppence, with or without a name.</summary>
[Content]
public static class Townspeople
{
    private static readonly Color Cream = Color.Hex(0xF7EBD6);
    private static readonly Color Blush = Color.Hex(0xF09A82);

    /// <summary>
    /// Proportions not set here keep the defaults of their type, so a change to those defaults
    /// alters the people who leave them out: Barnaby sets neither Torso nor Arms.
    /// </summary>
    public static Character Barnaby { get; } =
        new(
            "Barnaby",
            new()
            {
                Legs = .42f,
                Girth = 1.2f,
                Depth = 1.25f,
            },
            BuildBarnaby
        );

    public static Character Wilma { get; } =
        new(
            "Wilma",
            new()
            {
                Legs = .60f,
                Torso = .58f,
                Girth = .84f,
                Arms = 1.12f,
                Limbs = .84f,
            },
            BuildWilma
        );

    public static Character Hetta { get; } =
        new(
            "Hetta",
            new()
            {
                Legs = .50f,
                Torso = .58f,
                Girth = 1.14f,
                Limbs = 1.2f,
                Head = .95f,
            },
            BuildHetta
        );

    public static Character Ambrose { get; } =
        new(
            "Ambrose",
            new()
            {
                Legs = .52f,
                Torso = .58f,
                Girth = .74f,
                Arms = 1.1f,
                Limbs = .8f,
            },
            BuildAmbrose
        );

    public static Character Nettle { get; } =
        new(
            "Nettle",
            new()
            {
                Legs = .30f,
                Torso = .42f,
                Girth = .78f,
                Arms = .78f,
                Limbs = .8f,
                Head = .92f,
            },
            BuildNettle
        );

    public static Character Bram { get; } =
        new(
            "Bram",
            new()
            {
                Legs = .52f,
                Torso = .62f,
                Girth = 1.2f,
                Depth = 1.1f,
                Limbs = 1.15f,
            },
            BuildBram
        );

    public static Character Edda { get; } =
        new(
            "Edda",
            new()
            {
                Legs = .40f,
                Torso = .46f,
                Girth = .86f,
                Limbs = .82f,
                Stoop = .14f,
            },
            BuildEdda
        );

    public static Character Pomfrey { get; } =
        new(
            "Pomfrey",
            new()
            {
                Legs = .44f,
                Torso = .56f,
                Girth = 1.12f,
                Depth = 1.35f,
            },
            BuildPomfrey
        );

    public static Character Ida { get; } =
        new(
            "Ida",
            new()
            {
                Legs = .58f,
                Torso = .58f,
                Girth = .84f,
                Arms = 1.1f,
                Limbs = .86f,
            },
            BuildIda
        );

    /// <param name="name">The name as in "wilma".</param>
    public static Character Find(string name) =>
        Array.Find(
            [Barnaby, Wilma, Hetta, Ambrose, Nettle, Bram, Edda, Pomfrey, Ida],
            one => string.Equals(one.Model.Name, name, StringComparison.OrdinalIgnoreCase)
        ) ?? throw new ArgumentException($"Nobody is called {name}.", nameof(name));

    /// <summary>Villagers whose clothes take the tint.</summary>
    public static IReadOnlyList<Character> Villagers { get; } =
    [
        new(
            "Villager with a cap",
            new()
            {
                Legs = .5f,
                Girth = .9f,
                Limbs = .9f,
            },
            BuildManInCap
        ),
        new(
            "Villager with a bun",
            new()
            {
                Legs = .5f,
                Girth = .84f,
                Limbs = .84f,
            },
            BuildWomanWithBun
        ),
        new(
            "Villager with a straw hat",
            new()
            {
                Legs = .46f,
                Girth = 1.05f,
                Depth = 1.1f,
            },
            BuildFarmer
        ),
        new(
            "Villager child",
            new()
            {
                Legs = .30f,
                Torso = .38f,
                Girth = .68f,
                Arms = .72f,
                Limbs = .76f,
                Head = .88f,
            },
            BuildChild
        ),
    ];

    /// <summary>
    /// Static initializers run from top to bottom, so this list must stay below the people and
    /// Villagers, and Models below this list, or they would read values not yet set. A new named
    /// person belongs here and also in the list in Find, which otherwise throws for that name.
    /// </summary>
    public static IReadOnlyList<Character> All { get; } =
    [Barnaby, Wilma, Hetta, Ambrose, Nettle, Bram, Edda, Pomfrey, Ida, .. Villagers];

    public static IReadOnlyList<Model> Models { get; } = [.. All.Select(person => person.Model)];

    /// <summary>Legs, shoes, torso and whole sleeves.</summary>
    private static Geometry Dress(Figure figure, Color shirt, Color trousers, Color shoes, bool hasSkirt = false)
    {
        // Arms are not part of the result; callers add them with BareHands or RolledSleeves.
        // hasSkirt only changes how the legs are built, and the skirt itself is a Clothes.Skirt
        // that the caller adds. The hips take the colour of the trousers either way.
        var body = hasSkirt ? figure.BuildLegsInSkirt(trousers) : figure.BuildLegs(trousers);
        return body.Add(figure.BuildHips(trousers)).Add(figure.BuildShoes(shoes)).Add(figure.BuildTorso(shirt));
    }

    private static Geometry BareHands(Figure figure, Color sleeve, Color skin) =>
        figure.BuildArms(sleeve).Add(figure.BuildHands(skin, .88f));

    /// <summary>
    /// A sleeve amount passed to BuildArms goes together with BuildForearms, here and in the
    /// villagers' builders: the sleeve stops short and the forearm in skin colour fills the rest.
    /// BareHands passes no amount and adds no forearm. Keep the two calls paired.
    /// </summary>
    private static Geometry RolledSleeves(Figure figure, Color sleeve, Color skin) =>
        figure.BuildArms(sleeve, .12f).Add(figure.BuildForearms(skin)).Add(figure.BuildHands(skin, .9f));

    private static Geometry BuildBarnaby(Figure figure)
    {
        var hair = Color.Hex(0x8C7B74);
        var shirt = Color.Hex(0x5E8FC4);
        var body = Dress(figure, shirt, Color.Hex(0x5A4A5E), Color.Hex(0x5C3826));
        body.Add(RolledSleeves(figure, shirt, Paints.Skin)).Add(Clothes.Apron(figure, Cream));
        body.Add(figure.OnHead(Faces.Build(Paints.Skin, 1.15f).Add(Faces.Brows(hair)).Add(Faces.Cheeks(Blush))));
        body.Add(figure.OnHead(Faces.BackHair(hair.Times(1.15f)).Add(Faces.Moustache(hair, .8f))));
        // The visor is only half a turn of the lathe, 180 degrees, and is turned by -90 so that it
        // juts out over the face.
        var visor = Lathe(12, Color.Hex(0x3F8F6A), 180, (.27f, 0), (.39f, -.02f)).Turn(0, -90, 0);
        // This second sheet runs its profile from the outer edge inwards, the other way from the
        // one above, and lies up to .015 lower. It forms the underside, so the visor can be seen
        // from below.
        visor.Add(Lathe(12, Color.Hex(0x3F8F6A), 180, (.39f, -.035f), (.27f, -.015f)).Turn(0, -90, 0));
        visor.Add(Lathe(14, Color.Hex(0x2F6F52), (.275f, -.02f), (.28f, .04f)));
        // A negative turn about x raises the front, at +z. It is done while the visor is still at
        // its own origin; after the Move it would also swing the visor round the head's origin.
        body.Add(figure.OnHead(visor.Turn(-6, 0, 0).Move(0, .345f, -.005f)));
        return body.Add(figure.OnChest(Clothes.Scarf(Color.Hex(0xC8455A), .53f, .9f)));
    }

    private static Geometry BuildWilma(Figure figure)
    {
        var hair = Color.Hex(0xB5532F);
        var dress = Color.Hex(0x2FA39A);
        var body = Dress(figure, Cream, Color.Hex(0x6A4A42), Color.Hex(0x7A4632), hasSkirt: true);
        body.Add(RolledSleeves(figure, Cream, Paints.Skin));
        body.Add(figure.OnChest(Clothes.Skirt(dress, .13f, -.33f, .46f), J.Hips));
        // Drop removes the faces whose middle lies above .12, measured before the Move. On the
        // chest the cut is therefore at about .35, and the cream shirt shows above it.
        var bodice = Blob(.34f, .24f, .28f, dress, .7f, 14, 8).Drop((middle, _) => middle.Y > .12f).Move(0, .23f, 0);
        body.Add(figure.OnChest(bodice)).Add(Clothes.Belt(figure, Color.Hex(0xF0C35A), Paints.Gold));
        var head = Faces
            .Build(Paints.Skin, .8f)
            .Add(Faces.Brows(hair, -4, .8f))
            .Add(Faces.Cheeks(Blush))
            .Add(Faces.Mouth());
        head.Add(Faces.Hair(hair)).Add(Faces.Bun(hair, 1.2f));
        // The band is tilted first and then lifted to .37. The bow is added after that, so its
        // position is given in head coordinates and it is not tilted.
        var scarf = Lathe(12, Color.Hex(0xE2603F), (.288f, -.04f), (.30f, 0), (.285f, .05f))
            .Turn(-16, 0, 0)
            .Move(0, .37f, -.03f);
        scarf.Add(
            Extrude(.05f, 0, Color.Hex(0xE2603F), new(0, 0), new(.16f, .06f), new(.15f, .18f), new(.02f, .06f))
                .Mirror(),
            0,
            .43f,
            .18f
        );
        return body.Add(figure.OnHead(head.Add(scarf)));
    }

    private static Geometry BuildHetta(Figure figure)
    {
        // A skin of her own must go to the sleeves and to the face alike, or arms and head would
        // differ.
        var skin = Color.Hex(0xC98A62);
        var hair = Color.Hex(0x3A2C33);
        var shirt = Color.Hex(0xA8485A);
        var body = Dress(figure, shirt, Color.Hex(0x4A4258), Color.Hex(0x3F2E2A));
        body.Add(RolledSleeves(figure, shirt, skin)).Add(Clothes.Apron(figure, Color.Hex(0x7A4B2E)));
        // The glove goes over the left hand that RolledSleeves has already built. It is shaped
        // upright and turned by -118 about x before InLeftHand places it, the same turn that Ida's
        // lantern gets.
        var glove = Blob(.125f, .14f, .135f, Color.Hex(0xD08A3E), .6f, 10, 6)
            .Add(Lathe(9, Color.Hex(0xB5702E), (.10f, .06f), (.155f, .22f), (.13f, .23f)));
        body.Add(figure.InLeftHand(glove.Turn(-118, 0, 0).Scale(1.15f)));
        var head = Faces.Build(skin, .95f).Add(Faces.Brows(hair, 4, 1.2f)).Add(Faces.Mouth(.3f)).Add(Faces.Hair(hair));
        head.Add(
            Lathe(12, Color.Hex(0xE8C15A), (.29f, -.035f), (.302f, 0), (.29f, .04f)).Turn(-14, 0, 0),
            0,
            .35f,
            -.025f
        );
        // A braid from the back of the head at z = -.24 out to -.40, thinning from .09 to .03 on
        // its way down.
        head.Add(
            Tube(6, hair, (new(0, .40f, -.24f), .09f), (new(.02f, .30f, -.38f), .085f), (new(.03f, .08f, -.40f), .03f))
                .Flat()
        );
        body.Add(figure.OnHead(head));
        // The head is centred at .44 on a handle of .42, so the end of the handle is buried in the
        // iron.
        var hammer = Tools.Handle(Paints.WoodHigh, .42f).Add(Cube(.17f, .17f, .36f, Paints.Iron), 0, .44f, 0);
        return body.Add(figure.InHand(hammer));
    }

    private static Geometry BuildAmbrose(Figure figure)
    {
        var beard = Color.Hex(0xD9D2CF);
        var robe = Color.Hex(0x7250A8);
        var body = Dress(figure, robe, Color.Hex(0x4A3C66), Color.Hex(0x5A3A52), hasSkirt: true);
        body.Add(BareHands(figure, robe, Paints.Skin)).Add(figure.BuildCuffs(Color.Hex(0xF0C35A)));
        body.Add(figure.OnChest(Clothes.Skirt(robe, .12f, -.42f, .49f), J.Hips))
            .Add(Clothes.Belt(figure, Color.Hex(0xF0C35A), Paints.Gold));
        var head = Faces
            .Build(Paints.Skin, 1.1f)
            .Add(Faces.Brows(beard, -14, 1.6f))
            .Add(Faces.BackHair(beard))
            .Add(Faces.Moustache(beard, .75f))
            .Add(Faces.Glasses(Paints.Gold));
        body.Add(figure.OnHead(head));
        // The last hand's breadth of the beard has been too close to something.
        var singed = Faces
            .Beard(beard, 1.7f)
            .Paint((point, _, color) => color.Mix(Color.Hex(0x3A3034), (-.20f - point.Y) / .08f));
        body.Add(figure.OnHead(singed, J.Jaw));
        var hat = Lathe(
                12,
                robe.Times(.9f),
                (.42f, -.01f),
                (.43f, .02f),
                (.28f, .04f),
                (.20f, .30f),
                (.11f, .52f),
                (.035f, .72f),
                (.03f, .74f)
            )
            .Smooth(30);
        // Bends the tip towards +x by the square of the height above .2, so the bend starts gently
        // and the brim stays round. At y = .72 it is .52 * .52 * .7, about .19. Below .2 the
        // maximum is 0 and nothing moves.
        hat.Warp(point => point with { X = point.X + MathF.Max(0, point.Y - .2f) * MathF.Max(0, point.Y - .2f) * .7f });
        // Scorches the tip: the mix begins at y = .56 and is complete at .61. Warp has changed
        // only x, so the heights are still those of the profile. The band is added afterwards and
        // keeps its gold.
        hat.Paint((point, _, color) => color.Mix(Color.Hex(0x2F2630), (point.Y - .56f) / .05f));
        hat.Add(Lathe(12, Color.Hex(0xF0C35A), (.285f, .035f), (.282f, .10f), (.262f, .11f)));
        return body.Add(figure.OnHead(hat.Turn(-8, 0, 4).Move(0, .36f, -.02f)));
    }

    private static Geometry BuildNettle(Figure figure)
    {
        var green = Color.Hex(0x4F9E62);
        var hair = Color.Hex(0xC9C2CC);
        var body = Dress(figure, Color.White.Times(.96f), Color.Hex(0xE8DCD2), Color.Hex(0x5E7A52), hasSkirt: true);
        body.Add(BareHands(figure, Color.White.Times(.96f), Paints.Skin));
        body.Add(figure.OnChest(Clothes.Skirt(Color.White.Times(.94f), .12f, -.30f, .45f), J.Hips))
            .Add(Clothes.Apron(figure, green));
        var head = Faces
            .Build(Paints.Skin, .7f)
            .Add(Faces.Brows(hair, 8))
            .Add(Faces.Mouth(-.4f, .05f))
            .Add(Faces.Hair(hair))
            .Add(Faces.Bun(hair))
            .Add(Faces.Glasses(Paints.IronLow, .065f));
        // Cap and leaf are joined first and then tilted as one, so the leaf stays on the front of
        // the cap.
        var cap = Cube(.36f, .17f, .22f, Color.White, .04f).Taper(-.08f, .08f, 1.25f);
        cap.Add(Leaf(green).Scale(.7f), 0, -.02f, .13f);
        body.Add(figure.OnHead(head.Add(cap.Turn(-10, 0, 0), 0, .49f, -.02f)));

        var bag = Cube(.78f, .62f, .44f, Color.Hex(0x8A4F3C), .09f);
        // The flap is .80 by .46 on a bag of .78 by .44, so it stands out .01 all round and does
        // not share a surface with it.
        bag.Add(Cube(.80f, .12f, .46f, Color.Hex(0xA86548), .03f), 0, .22f, 0)
            .Add(Cube(.22f, .2f, .05f, Color.White, .02f), 0, -.04f, -.23f);
        // The bag is worn on the back, so its outer side is -z. The leaf is turned by 180 degrees
        // to face that way and lies at -.26, just in front of the white patch, whose surface is at
        // -.255.
        bag.Add(Leaf(green).Turn(0, 180, 0).Scale(.9f), 0, -.12f, -.26f)
            .Add(Cube(.16f, .12f, .08f, Paints.Gold, .02f), 0, .2f, -.24f);
        // The bottles start at y = .26 while the bag reaches .31, so their lowest .05 is sunk in
        // it and they do not seem to float.
        foreach (var side in Side.Both)
            bag.Add(
                Lathe(
                        7,
                        side.Sign > 0 ? Color.Hex(0x7FC4A0) : Color.Hex(0xE88A6A),
                        (.06f, 0),
                        (.07f, .12f),
                        (.025f, .18f),
                        (.03f, .24f)
                    )
                    .Gloss(.8f),
                side.Sign * .26f,
                .26f,
                0
            );
        return body.Add(bag.Move(0, .62f, -.44f).On(J.Pack));
    }

    /// <summary>
    /// The leaf grows from its stalk at the origin to a tip at .28, so callers place it by its foot
    /// and turn or scale it about that point. The outline runs counter-clockwise seen from +z, like
    /// the other Extrude outlines in this class.
    /// </summary>
    private static Geometry Leaf(Color color) =>
        Extrude(
            .03f,
            .01f,
            color,
            new(0, 0),
            new(.09f, .08f),
            new(.07f, .19f),
            new(0, .28f),
            new(-.07f, .19f),
            new(-.09f, .08f)
        );

    private static Geometry BuildBram(Figure figure)
    {
        var hair = Color.Hex(0x4A3430);
        var shirt = Color.Hex(0xF1E4D0);
        var body = Dress(figure, shirt, Color.Hex(0x6A3F3A), Color.Hex(0x4A2F28));
        body.Add(RolledSleeves(figure, shirt, Paints.Skin)).Add(Clothes.Apron(figure, Color.Hex(0x3F6F62)));
        // Cuts the vest open. && binds before ||, so a face goes if it is in front and within .19
        // of the middle, or if it lies above .22 anywhere. The test uses the blob's own
        // coordinates, before it is lifted by .265.
        var vest = Blob(.35f, .285f, .272f, Color.Hex(0xA04A45), .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .08f && MathF.Abs(middle.X) < .19f || middle.Y > .22f);
        body.Add(figure.OnChest(vest.Move(0, .265f, -.006f)));
        body.Add(
            figure.OnHead(
                Faces
                    .Build(Paints.Skin, 1.25f)
                    .Add(Faces.Brows(hair, -6, 1.5f))
                    .Add(Faces.Cheeks(Blush))
                    .Add(Faces.Moustache(hair, 1.35f))
            )
        );
        // The towel hangs from the origin, mostly downwards to -.30, so the final Move gives the
        // point on the shoulder over which it lies.
        var towel = Extrude(
            .05f,
            .012f,
            Color.White.Times(.95f),
            new(-.08f, -.30f),
            new(.08f, -.30f),
            new(.08f, .02f),
            new(-.08f, .02f)
        );
        // The stripe is .165 wide against .16 for the cloth, and slightly deeper too, so it shows
        // on both faces and at the edges.
        towel.AddFine(Cube(.165f, .03f, .055f, Color.Hex(0xD8554A), 0), 0, -.24f, 0);
        return body.Add(figure.OnChest(towel.Turn(-8, 12, 0).Move(.235f, .54f, .20f)));
    }

    private static Geometry BuildEdda(Figure figure)
    {
        var hair = Color.Hex(0xD9D4DE);
        var wool = Color.Hex(0xA98AB8);
        var body = Dress(figure, wool, Color.Hex(0x6E5A74), Color.Hex(0x8A5A4A), hasSkirt: true);
        body.Add(BareHands(figure, wool, Paints.Skin))
            .Add(figure.OnChest(Clothes.Skirt(Color.Hex(0x7E5E8C), .12f, -.34f, .44f), J.Hips));
        uint[] scarves = [0xE0564A, 0xF0B23C, 0x6FAE4E, 0x3FA0B0, 0x5673B8, 0xD66FA0];
        for (var i = 0; i < scarves.Length; i++)
        {
            // Going outwards through the colours, the second argument grows from .36 to .635 and
            // the third shrinks from 1.42 to 1.02. The remainders vary the tilt: about x it is -2
            // or 3 degrees, about z -4, 0 or 4.
            var scarf = Clothes
                .Scarf(Color.Hex(scarves[i]), .36f + i * .055f, 1.42f - i * .08f)
                .Turn(i % 2 * 5 - 2, i * 40, i % 3 * 4 - 4);
            // Scarves 0, 2 and 4 get a hanging end, at x = -.14, 0 and .14. It is added after the
            // scarf has been turned, so it stays in front at z = .30; added earlier, it would go
            // round with the turn of i * 40, which is 160 degrees for scarf 4.
            if (i % 2 == 0)
                scarf.Add(
                    Cube(.11f, .36f, .05f, Color.Hex(scarves[i]).Times(.92f), .015f).Turn(-8, 0, i * 7 - 12),
                    i * .07f - .14f,
                    .20f,
                    .30f
                );
            body.Add(figure.OnChest(scarf.Move(0, 0, .07f + .006f * i)));
        }
        var head = Faces
            .Build(Paints.Skin, .85f)
            .Add(Faces.Brows(hair, -14))
            .Add(Faces.Mouth(.7f, .05f))
            .Add(Faces.Cheeks(Blush));
        return body.Add(
            figure.OnHead(
                head.Add(Faces.Hair(hair)).Add(Faces.Bun(hair, 1.25f)).Add(Faces.Glasses(Color.Hex(0xC8455A), .085f))
            )
        );
    }

    private static Geometry BuildPomfrey(Figure figure)
    {
        var red = Color.Hex(0xB23A48);
        var hair = Color.Hex(0xECE6E4);
        var body = Dress(figure, Cream, Color.Hex(0x3F3A55), Color.Hex(0x2F2630));
        // Cream is passed where the others pass a skin colour, so his hands look gloved.
        body.Add(BareHands(figure, red, Cream))
            .Add(figure.BuildCuffs(Paints.Gold))
            .Add(Clothes.Coat(figure, red, red.Times(.7f), -.32f));
        body.Add(figure.OnChest(Clothes.Buttons(Paints.Gold, 3)));
        // The chain was made for a mayor long before him, who was a large man.
        var chain = new Geometry();
        const int Links = 15;
        for (var i = 0; i < Links; i++)
        {
            // Runs from -1 at the first link to 1 at the last. The 1f makes the division a float
            // one; with integers almost every link would land on -1.
            var side = i / (Links - 1f) * 2 - 1;
            var up = MathF.Abs(side);
            // The chain hangs as a V from y = .53 at the shoulders to .11 in the middle. The fifth
            // power keeps z near .29 across the chest and lets it fall back only close to the
            // shoulders: link 7 is at (0, .11, .29), link 3 at about (-.11, .35, .28) and link 0
            // at (-.20, .53, .17).
            var place = new Vector3(side * .20f, .11f + .42f * up, .29f - .12f * MathF.Pow(up, 5));
            chain.Add(
                Lathe(6, i % 2 == 0 ? Paints.Gold : Paints.Gold.Times(.82f), (.045f, -.015f), (.045f, .015f))
                    .Turn(80, 0, 0),
                place
            );
        }
        // The medal hangs at y = .02, below the lowest link at .11, and its stone lies further
        // forward, at .33 against .305, so it is not swallowed by the gold.
        chain
            .Add(Lathe(10, Paints.Gold, (.10f, -.02f), (.12f, 0), (.10f, .02f)).Turn(84, 0, 0), 0, .02f, .305f)
            .Add(Ball(.045f, Paints.Rose, 0).Glow(.3f), 0, .02f, .33f);
        body.Add(figure.OnChest(chain));
        var head = Faces
            .Build(Paints.Skin, 1.1f)
            .Add(Faces.Brows(hair, -16, 1.2f))
            .Add(Faces.BackHair(hair))
            .Add(Faces.Cheeks(Blush))
            .Add(Faces.Mouth(.4f, .05f));
        foreach (var side in Side.Both)
            head.Add(Blob(.07f, .13f, .10f, hair, .8f, 8, 5), side.Sign * .235f, .10f, .09f);
        var hat = Lathe(12, Color.Hex(0x2F2A40), (.40f, 0), (.41f, .03f), (.26f, .04f), (.25f, .36f), (.29f, .46f))
            .Smooth(25);
        hat.Add(Lathe(12, Paints.Gold, (.262f, .04f), (.262f, .11f)));
        return body.Add(figure.OnHead(head.Add(hat.Turn(-7, 0, -4), 0, .37f, -.02f)));
    }

    private static Geometry BuildIda(Figure figure)
    {
        var coat = Color.Hex(0x34446E);
        var hair = Color.Hex(0x2C2A3A);
        var skin = Color.Hex(0xA86C4C);
        var body = Dress(figure, Color.Hex(0x8C9AB8), Color.Hex(0x2F3350), Color.Hex(0x2A2433));
        body.Add(BareHands(figure, coat, skin))
            .Add(figure.BuildCuffs(coat.Times(1.3f)))
            .Add(Clothes.Coat(figure, coat, coat.Times(1.4f), -.46f));
        body.Add(figure.OnChest(Clothes.Scarf(Color.Hex(0xF0C35A), .54f, 1.08f)));
        var head = Faces.Build(skin, .8f).Add(Faces.Brows(hair, -2)).Add(Faces.Mouth(.6f, .05f)).Add(Faces.Hair(hair));
        // The braid starts behind the head at z = -.16 and comes forward over the +x shoulder to z
        // = .06, thinning from .08 to .02.
        head.Add(
            Tube(
                    6,
                    hair,
                    (new(.16f, .14f, -.16f), .08f),
                    (new(.27f, -.06f, -.06f), .075f),
                    (new(.28f, -.24f, .06f), .02f)
                )
                .Flat()
        );
        // The last point of the profile is lower than the one before, .20 after .22, which leaves
        // a dent in the crown.
        var hat = Lathe(
                12,
                coat.Times(.85f),
                (.46f, -.02f),
                (.47f, .01f),
                (.29f, .04f),
                (.26f, .17f),
                (.13f, .22f),
                (0, .20f)
            )
            .Smooth(30);
        hat.Add(Lathe(12, Color.Hex(0xF0C35A), (.30f, .035f), (.288f, .09f)));
        body.Add(figure.OnHead(head.Add(hat.Turn(-8, 0, 0), 0, .35f, -.02f)));
        var lantern = Carpentry.Lantern(Color.Hex(0xFFD98A)).Scale(.95f).Turn(-118, 0, 0);
        return body.Add(figure.InLeftHand(lantern.Move(0, 0, 0)));
    }

    /// <summary>
    /// Nearly white, so that the colour of a villager's clothes comes from the tint. It is used for
    /// the parts that are gathered before Tint.
    /// </summary>
    private static readonly Color Cloth = Color.Hex(0xF4F1EC);

    private static Geometry BuildManInCap(Figure figure)
    {
        var hair = Color.Hex(0x7A4B30);
        var trousers = Color.Hex(0x5A5068);
        // Tint is called while the geometry holds only torso and arms, so trousers, shoes, hands,
        // vest and head keep their own colours. Dress cannot be used here: it joins legs and shoes
        // with the torso, and a Tint after it would colour them as well.
        var body = figure.BuildTorso(Cloth).Add(figure.BuildArms(Cloth)).Tint();
        body.Add(figure.BuildLegs(trousers))
            .Add(figure.BuildHips(trousers))
            .Add(figure.BuildShoes(Color.Hex(0x5C3826)));
        body.Add(figure.BuildHands(Paints.Skin, .88f));
        var vest = Blob(.345f, .285f, .272f, Color.Hex(0x8A6A4E), .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .13f || middle.Y > .22f);
        body.Add(figure.OnChest(vest.Move(0, .265f, 0)));
        var head = Faces.Build(Paints.Skin, .95f).Add(Faces.Brows(hair)).Add(Faces.Mouth()).Add(Faces.Hair(hair));
        // The crown is moved into place before the peak is added, so the peak's position of .36
        // and .25 is already in head coordinates.
        var cap = Blob(.31f, .13f, .30f, Color.Hex(0x6F7A8C), .8f, 12, 6)
            .Move(0, .41f, -.02f)
            .Add(Blob(.19f, .03f, .15f, Color.Hex(0x5E687A), .7f, 10, 4), 0, .36f, .25f);
        return body.Add(figure.OnHead(head.Add(cap)));
    }

    private static Geometry BuildWomanWithBun(Figure figure)
    {
        var hair = Color.Hex(0xE0B25A);
        // Her skirt is added before Tint and changes colour with the bodice and sleeves. Forearms,
        // legs, shoes and apron follow after it and do not.
        var body = figure
            .BuildTorso(Cloth)
            .Add(figure.BuildArms(Cloth, .15f))
            .Add(figure.OnChest(Clothes.Skirt(Cloth, .14f, -.34f, .46f), J.Hips))
            .Tint();
        body.Add(figure.BuildForearms(Paints.Skin)).Add(figure.BuildHands(Paints.Skin, .88f));
        body.Add(figure.BuildLegsInSkirt(Color.Hex(0xE6D6C8)))
            .Add(figure.BuildShoes(Color.Hex(0x8A4A3C)))
            .Add(Clothes.Apron(figure, Cream));
        var head = Faces
            .Build(Paints.Skin, .75f)
            .Add(Faces.Brows(hair.Times(.7f), -6, .8f))
            .Add(Faces.Mouth())
            .Add(Faces.Cheeks(Blush));
        return body.Add(figure.OnHead(head.Add(Faces.Hair(hair)).Add(Faces.Bun(hair, 1.3f))));
    }

    private static Geometry BuildFarmer(Figure figure)
    {
        var hair = Color.Hex(0x9A5A36);
        var straw = Color.Hex(0xE9C46A);
        var body = figure.BuildTorso(Cloth).Add(figure.BuildArms(Cloth)).Tint();
        var denim = Color.Hex(0x4F6F9E);
        body.Add(figure.BuildLegs(denim))
            .Add(figure.BuildHips(denim))
            .Add(figure.BuildShoes(Color.Hex(0x5C3826)))
            .Add(figure.BuildHands(Paints.Skin, .9f));
        body.Add(Clothes.Apron(figure, denim));
        var head = Faces
            .Build(Paints.Skin, 1.1f)
            .Add(Faces.Brows(hair))
            .Add(Faces.BackHair(hair))
            .Add(Faces.Moustache(hair, .8f));
        // Jitter roughens the straw before the ribbon is added, so the ribbon stays even. Its
        // radius of .305 against .30 at the foot of the crown keeps it outside the straw.
        var hat = Lathe(12, straw, (.47f, -.03f), (.48f, 0), (.30f, .03f), (.26f, .20f), (0, .24f))
            .Jitter(.05f)
            .Add(Lathe(12, Color.Hex(0xC8455A), (.305f, .02f), (.295f, .08f)));
        return body.Add(figure.OnHead(head.Add(hat.Turn(-8, 0, 0), 0, .35f, -.02f)));
    }

    private static Geometry BuildChild(Figure figure)
    {
        var hair = Color.Hex(0xC4622F);
        // Only the shirt takes the tint; the forearms that complete the short sleeves come after
        // it.
        var body = figure.BuildTorso(Cloth).Add(figure.BuildArms(Cloth, .2f)).Tint();
        body.Add(figure.BuildForearms(Paints.Skin)).Add(figure.BuildHands(Paints.Skin));
        body.Add(figure.BuildLegs(Color.Hex(0x6A5A48)))
            .Add(figure.BuildHips(Color.Hex(0x6A5A48)))
            .Add(figure.BuildShoes(Color.Hex(0x8A4A3C)));
        var head = Faces
            .Build(Paints.Skin, .65f)
            .Add(Faces.Brows(hair, -10, .8f))
            .Add(Faces.Mouth(1.4f))
            .Add(Faces.Cheeks(Blush))
            .Add(Faces.Hair(hair));
        // Three tufts of hair at x = -.05, 0 and .05. Their turns about x are -20, 2 and 24
        // degrees and about z -14, 0 and 14, so no two point the same way. They start at y = .46
        // in head coordinates, so they must be added before OnHead.
        for (var i = 0; i < 3; i++)
            head.Add(
                Lathe(4, hair, (.06f, 0), (0, .17f)).Turn(-20 + i * 22, 0, i * 14 - 14),
                (i - 1) * .05f,
                .46f,
                -.04f
            );
        return body.Add(figure.OnHead(head));
    }
}
