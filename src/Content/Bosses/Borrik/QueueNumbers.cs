using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Numbers to draw and numbers that are called.</summary>
[Content]
public static class QueueNumbers
{
    /// <summary>
    /// Which strokes each digit has: top, upper left, middle, bottom, upper right, lower left, lower right.
    /// </summary>
    private static readonly string[] Strokes =
    [
        "1101111",
        "0000101",
        "1011110",
        "1011101",
        "0110101",
        "1111001",
        "1111011",
        "1000101",
        "1111111",
        "1111101",
    ];

    /// <summary>Always ready: nobody has ever seen it empty.</summary>
    public static Model TicketMachine { get; } = Modeller.Make(BuildTicketMachine);

    /// <summary>A ticket for the queue. Its number is 4,000,000,012 by now.</summary>
    public static Model Ticket { get; } = Modeller.Make(() => BuildTicket("012"), Shading.None);

    /// <summary>Flaps for the board, with 0 to 9.</summary>
    public static IReadOnlyList<Model> Digits { get; } =
    [.. Enumerable.Range(0, 10).Select(digit => Modeller.Make(() => BuildFlap(digit), Shading.None, $"Digit {digit}"))];

    /// <summary>The board's frame, for ten digits.</summary>
    public static Model Board { get; } = Modeller.Make(BuildBoard);

    /// <param name="number">The last three digits of its number.</param>
    internal static Geometry BuildTicket(string number)
    {
        var ticket = Extrude(
            .03f,
            0,
            Paints.Paper,
            new(-.42f, -.30f),
            new(.42f, -.30f),
            new(.42f, -.08f),
            new(.36f, 0),
            new(.42f, .08f),
            new(.42f, .30f),
            new(-.42f, .30f),
            new(-.42f, .08f),
            new(-.36f, 0),
            new(-.42f, -.08f)
        );
        ticket.Paint(Paints.Paper.Times(.86f)).Add(Cube(.66f, .045f, .04f, Borrik.Velvet, 0), 0, .20f, 0);
        for (var i = 0; i < 3; i++)
            ticket.Add(BuildStrokes(number[i] - '0', Paints.Ink).Scale(.66f), (i - 1) * .20f, -.06f, .02f);
        return ticket;
    }

    private static Geometry BuildTicketMachine()
    {
        var machine = Lathe(8, QueuePosts.Iron, (.30f, 0), (.30f, .06f), (.09f, .12f), (.07f, .95f));
        machine.Add(Blob(.34f, .36f, .24f, Borrik.Velvet, .55f, 12, 7), 0, 1.28f, 0);
        machine.Add(Lathe(12, Paints.Gold, (.20f, 0), (.20f, .05f)).Turn(90, 0, 0), 0, 1.36f, .22f);
        machine.Add(Cube(.22f, .05f, .08f, Paints.Ink, 0), 0, 1.08f, .22f);
        var ticket = Cube(.17f, .02f, .36f, Paints.Paper, 0).Turn(48, 0, 0);
        return machine.Add(ticket, 0, .98f, .36f);
    }

    private static Geometry BuildFlap(int digit)
    {
        var flap = Cube(.42f, .66f, .04f, Paints.Ink.Times(1.1f), 0);
        return flap.Add(BuildStrokes(digit, Paints.FlameHigh).Glow(.9f), 0, 0, .03f);
    }

    private static Geometry BuildBoard()
    {
        var board = Cube(4.96f, .86f, .10f, Paints.Gold.Times(.85f), .03f);
        board.Add(Cube(4.76f, .70f, .12f, QueuePosts.Iron.Times(.6f), 0));
        foreach (var side in Side.Both)
            board
                .Add(Ball(.05f, Paints.Gold, 0), side.Sign * 2.42f, .37f, .05f)
                .Add(Ball(.05f, Paints.Gold, 0), side.Sign * 2.42f, -.37f, .05f);
        return board;
    }

    /// <summary>The strokes of a digit, half a metre high.</summary>
    private static Geometry BuildStrokes(int digit, Color color)
    {
        const float Half = .11f;
        const float Thick = .062f;
        var strokes = new Geometry();
        for (var i = 0; i < 7; i++)
        {
            if (Strokes[digit][i] == '0')
                continue;
            var (x, y) = i switch
            {
                0 => (0, 2 * Half),
                1 => (-Half, Half),
                2 => (0, 0),
                3 => (0, -2 * Half),
                4 => (Half, Half),
                5 => (-Half, -Half),
                _ => (Half, -Half),
            };
            var isFlat = x == 0;
            // A one stands in the middle of its flap.
            x -= digit == 1 ? Half : 0;
            strokes.Add(Cube(isFlat ? 2 * Half + Thick : Thick, isFlat ? Thick : 2 * Half, .03f, color, 0), x, y, 0);
        }
        return strokes;
    }
}
