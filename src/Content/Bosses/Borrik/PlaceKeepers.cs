/*
 * Builds four models from simple shapes, once, when the list All is initialised. The builders work
 * upwards from a floor near y = 0, and a part is turned or smoothed before it is added at its
 * offset. Each ends with a small ticket, numbered 008 to 011, just before the 012 on
 * QueueNumbers.Ticket.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Bosses;

/// <summary>Most of the queue is things that keep somebody's place.</summary>
[Content]
public static class PlaceKeepers
{
    /// <summary>Things and beasts that wait. The plant's number has been called for years.</summary>
    public static IReadOnlyList<Model> All { get; } =
    [
        Modeller.Make(BuildSuitcase, name: "Suitcase with hat"),
        Modeller.Make(BuildChair, name: "Chair with blanket"),
        Modeller.Make(BuildUmbrella, name: "Umbrella in boot"),
        Modeller.Make(BuildPlant, name: "Plant that was a seed"),
    ];

    private static Geometry BuildSuitcase()
    {
        // The case is .62 high around y = .33, so its top lies at .64, which is where the hat is
        // put.
        var suitcase = Cube(.86f, .62f, .30f, Paints.Leather, .05f).Move(0, .33f, 0);
        // The straps are .02 higher and deeper than the case, so they stand out by .01 instead of
        // flickering in its faces.
        foreach (var side in Side.Both)
            suitcase.Add(Cube(.07f, .64f, .32f, Paints.Leather.Times(.6f), 0), side.Sign * .24f, .33f, 0);
        suitcase.Add(Cube(.16f, .06f, .04f, Paints.Gold, 0), 0, .52f, .16f);
        // The pairs are radius and height. The band added next is slightly wider than the crown at
        // the same height, or it would vanish inside it.
        var hat = Lathe(12, Borrik.Plum, (.30f, 0), (.31f, .03f), (.19f, .05f), (.18f, .18f), (.11f, .25f), (0, .27f));
        hat.Add(Lathe(12, Borrik.Velvet, (.198f, .05f), (.194f, .10f)));
        suitcase.Add(hat.Smooth(35).Turn(0, 0, -5), .1f, .64f, 0);
        // BuildTicket reads three characters as digits, so the zeros in front are needed; "8"
        // alone would run past the end of the string.
        return suitcase.Add(SmallTicket("008"), -.2f, .2f, .24f);
    }

    private static Geometry BuildChair()
    {
        var chair = new Geometry();
        foreach (var side in Side.Both)
        {
            // Seen from the side, this bar and the next cross at about y = .35. Their x differs,
            // .32 against .27, so that they pass beside each other.
            chair.Add(Bar(new(side.Sign * .32f, 0, .30f), new(side.Sign * .32f, 1.02f, -.30f), .035f, Paints.Wood, 4));
            chair.Add(
                Bar(new(side.Sign * .27f, 0, -.30f), new(side.Sign * .27f, .52f, .28f), .035f, Paints.WoodLow, 4)
            );
        }
        // The backrest follows the long bars: at y = .94 they are at z = .30 - .60 × .94 / 1.02,
        // about -.25, and lean by some 30 degrees.
        chair
            .Add(Plank(.66f, .05f, .56f, 2), 0, .50f, 0)
            .Add(Plank(.70f, .20f, .05f, 4).Turn(-30, 0, 0), 0, .94f, -.26f);
        var blanket = Cube(.54f, .07f, .50f, Color.Hex(0x3F8F8A), .03f)
            .Add(Cube(.54f, .30f, .05f, Color.Hex(0x3F8F8A), .02f), 0, -.14f, .25f);
        for (var stripe = -1; stripe <= 1; stripe++)
            blanket.Add(Cube(.05f, .08f, .51f, Paints.Paper, 0), stripe * .18f, 0, 0);
        // The seat's top is at .525 and the blanket is .07 thick, so a middle of .56 lays it right
        // on the plank. What stands on it starts at .59, just below its top of .595.
        chair.Add(blanket, 0, .56f, .04f);
        chair.Add(
            Lathe(8, Borrik.Velvet, (.08f, 0), (.08f, .26f), (.06f, .30f))
                .Add(Lathe(8, Paints.Iron, (.07f, .29f), (.07f, .38f))),
            .12f,
            .59f,
            .02f
        );
        return chair.Add(SmallTicket("009"), -.14f, .74f, .02f);
    }

    private static Geometry BuildUmbrella()
    {
        var boot = Lathe(9, Color.Hex(0x3E5A44), (.17f, .05f), (.16f, .24f), (.19f, .60f), (.20f, .64f)).Smooth(35);
        boot.Add(Figure.Toe(Color.Hex(0x3E5A44), .17f, .30f));
        var umbrella = Lathe(8, Borrik.Plum, (.02f, .1f), (.13f, .95f), (.07f, 1.10f))
            .Add(Lathe(5, Paints.Wood, (.025f, 1.1f), (.025f, 1.3f)));
        umbrella.Add(
            Tube(
                5,
                Paints.Wood,
                (new(0, 1.3f, 0), .028f),
                (new(.05f, 1.42f, 0), .028f),
                (new(.15f, 1.40f, 0), .028f),
                (new(.17f, 1.30f, 0), .026f)
            )
        );
        // The handle has to be on by now, so that the whole umbrella leans as one. Its tip, at .1,
        // ends up near y = .2, inside the boot.
        boot.Add(umbrella.Turn(8, 0, -7), 0, .1f, 0);
        return boot.Add(SmallTicket("010"), -.1f, .42f, .24f);
    }

    private static Geometry BuildPlant()
    {
        var plant = Lathe(9, Color.Hex(0xB8623E), (.18f, 0), (.26f, .36f), (.29f, .36f), (.29f, .44f))
            .Add(Lathe(9, Paints.Ink, (.26f, .42f), (0, .43f)));
        // Starts at .4, below the soil's .42, so that no gap shows at the foot of the stem.
        plant.Add(
            Tube(5, Paints.GrassLow, (new(0, .4f, 0), .04f), (new(.06f, .9f, .02f), .035f), (new(-.03f, 1.5f, 0), .02f))
        );
        // Steps of 140 degrees give 0, 140, 280, 60, 200, 340 and 120, so no leaf is right above
        // another. Heights run from .66 to 1.44, still below the stem's end at 1.5.
        for (var i = 0; i < 7; i++)
        {
            var leaf = Extrude(
                .02f,
                0,
                Paints.Leaf.Mix(Paints.GrassLow, i % 3 * .4f),
                new(0, -.05f),
                new(.22f, -.10f),
                new(.50f, 0),
                new(.22f, .10f),
                new(0, .05f)
            );
            plant.Add(leaf.Turn(-70, i * 140, 16), 0, .66f + i * .13f, 0);
        }
        return plant.Add(SmallTicket("011"), 0, .20f, .32f);
    }

    /// <summary>A ticket that leans on something.</summary>
    private static Geometry SmallTicket(string number) => QueueNumbers.BuildTicket(number).Scale(.42f).Turn(-22, 0, 6);
}
