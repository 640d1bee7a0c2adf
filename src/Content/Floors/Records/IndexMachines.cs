using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Machines;

namespace Torvik.Content.Floors;

/// <summary>The machines of the Hall of Records, put together from their pieces.</summary>
[Content]
public static class IndexMachines
{
    /// <summary>True while a ladder is at the right end of its rail.</summary>
    public static readonly AnimBool IsRight = new("Right");
    public const float RollSeconds = 1.5f;

    /// <summary>Set when a reading lamp is disturbed: it looks up and shoots.</summary>
    public static readonly AnimTrigger IsDisturbed = new("Disturbed");

    /// <summary>Seconds from <see cref="IsDisturbed"/> until it shoots.</summary>
    public const float ShootsAt = .95f;

    /// <summary>World units of one cabinet with its gap.</summary>
    private const float Piece = 3.3f;

    private const string Ladder = "Ladder";
    private const string Head = "Head";
    private const string Bulb = $"{Head}/Bulb";

    private static readonly Color OpenLight = Color.Hex(0x8FE08A);

    private static readonly AnimatorController LadderMoves = new()
    {
        ["Left"] = new(Roll("Left", .1f, -1, -1)) { { IsRight, "Right" } },
        ["Right"] = new(Roll("Right", RollSeconds, -1, 1)) { { !IsRight, "Left", RollSeconds } },
    };

    private static readonly AnimatorController LampMoves = new()
    {
        // The lamp's light goes down the page, line by line.
        ["Reading"] = new(
            new Clip("Reading", 4.8f, loop: true)
                .Move(
                    Channel.Turn,
                    Head,
                    (0, 48, -14, 0),
                    (1.4f, 48, 14, 0),
                    (1.7f, 53, -14, 0),
                    (3.1f, 53, 14, 0),
                    (3.4f, 58, -14, 0),
                    (4.5f, 58, 14, 0),
                    (4.8f, 48, -14, 0)
                )
                .Move(Channel.Size, Bulb, (0, .8f), (4.8f, .8f))
        )
        {
            { IsDisturbed, "Shooting", .1f },
        },
        ["Shooting"] = new(
            new Clip("Shooting", 1.8f)
                .Move(
                    Channel.Turn,
                    Head,
                    E.Out,
                    (0, 8, 0, 0),
                    (.3f, 4, 0, 0),
                    (ShootsAt - .05f, 12, 0, 0),
                    (ShootsAt + .05f, -28, 0, 0),
                    (1.5f, 8, 0, 0),
                    (1.8f, 8, 0, 0)
                )
                .Move(Channel.Size, Bulb, (0, .8f), (ShootsAt - .05f, 1.7f), (ShootsAt + .05f, .4f), (1.8f, .8f))
        )
        {
            { When.End, "Reading", .6f },
        },
    };

    /// <summary>
    /// One ring of the index, to be put at the middle of its hub without turning it. The rails below it stay when it
    /// turns, and so does the light of its candles until they are switched off and on.
    /// </summary>
    /// <param name="gates">The gaps through which ways lead, in degrees from south by east.</param>
    public static GameObject Ring(float radius, params IReadOnlyList<float> gates)
    {
        const int CandleEvery = 5;

        var count = PiecesOf(radius);
        var ring = new GameObject("Index Ring");
        for (var i = 0; i < count; i++)
        {
            var degrees = i * 360f / count;
            var room = gates.Min(gate => MathF.Abs(MathF.IEEERemainder(degrees - gate, 360)));
            var fromGate = (int)MathF.Round(room / 360 * count);
            if (fromGate > 1)
                ring.Add(Cabinet(radius, degrees, i, hasCandle: i % CandleEvery == 0));
            else if (fromGate == 1)
                ring.Add(Post(radius, degrees));
        }
        return ring;
    }

    /// <summary>The rails below a <see cref="Ring"/>.</summary>
    public static GameObject Rails(float radius) => Round("Index Rails", radius, _ => IndexWorks.Track);

    /// <summary>
    /// The third ring: letters in the floor, to walk on. When it turns it takes along everybody who stands there.
    /// </summary>
    public static GameObject Dial(float radius)
    {
        const float Width = 1.3f * WorldScale.UnitsPerMetre;

        var dial = Round("Index Dial", radius, piece => IndexWorks.Letters[piece % 2]);
        dial.Add(new MovingPlatform { Radius = radius + Width / 2, InnerRadius = radius - Width / 2 });
        return dial;
    }

    /// <summary>Turns the dial on to the next letter.</summary>
    public static void TurnOn(GameObject dial)
    {
        const float Letter = 72;
        const float Seconds = 3;

        dial.Transform.LocalRotateTo(new(0, Letter, 0), Seconds, RotateMode.LocalAxisAdd).SetEase(Ease.InOutSine);
    }

    /// <summary>A ladder that rolls in front of a wall of 5 metres.</summary>
    public static GameObject RollingLadder() =>
        new("Rolling Ladder")
        {
            new MeshRenderer { Model = IndexWorks.LadderRail },
            new GameObject(Ladder) { new MeshRenderer { Model = IndexWorks.Ladder } },
            new Animator { Controller = LadderMoves },
        };

    public static GameObject ReadingLamp() =>
        new("Reading Lamp")
        {
            new MeshRenderer { Model = IndexWorks.LampFoot },
            new GameObject(Head, IndexWorks.LampHeadPlace)
            {
                new MeshRenderer { Model = IndexWorks.LampHead },
                new GameObject("Bulb", IndexWorks.LampBulbPlace) { new MeshRenderer { Model = IndexWorks.LampBulb } },
            },
            new Animator { Controller = LampMoves },
        };

    private static int PiecesOf(float radius) => (int)(radius * MathF.Tau / Piece);

    private static GameObject Round(string name, float radius, Func<int, Model> pick)
    {
        var count = PiecesOf(radius);
        var round = new GameObject(name);
        for (var i = 0; i < count; i++)
            round.Add(At(name, radius, i * 360f / count, new MeshRenderer { Model = pick(i), CastsShadow = false }));
        return round;
    }

    /// <summary>Puts a thing onto a ring. It faces outwards.</summary>
    private static GameObject At(string name, float radius, float degrees, Component shown)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(name, new(sine * radius, 0, -cosine * radius), new(0, 180 - degrees, 0)) { shown };
    }

    private static GameObject Cabinet(float radius, float degrees, int number, bool hasCandle)
    {
        var model = IndexWorks.Cabinets[number % IndexWorks.Cabinets.Count];
        var cabinet = At("Cabinet", radius, degrees, new MeshRenderer { Model = model });
        cabinet.Add(new BoxCollider { Centre = new(0, 2, 0), Size = new(Piece, 4, 1.3f) });
        cabinet.Add(new ContactShade { Radius = 1.5f });
        if (!hasCandle)
            return cabinet;

        cabinet.Add(
            new GameObject("Candle", IndexWorks.OnCabinet)
            {
                new MeshRenderer { Model = IndexWorks.Candle },
                Lamps.Lamp(new(0, 1.1f, 0), CaveStones.Records.Lamps, brightness: 4.6f, range: 13, flicker: .18f),
            }
        );
        return cabinet;
    }

    private static GameObject Post(float radius, float degrees)
    {
        var post = At("Gate Post", radius, degrees, new MeshRenderer { Model = IndexWorks.GatePost, Tint = OpenLight });
        post.Add(new BoxCollider { Centre = new(0, 2, 0), Size = new(1, 4, 1) });
        post.Add(Lamps.Lamp(new(0, 3.8f, 0), OpenLight, brightness: 1.8f, range: 6, flicker: 0));
        return post;
    }

    private static Clip Roll(string name, float seconds, float from, float to)
    {
        const float Reach = 3.2f;

        return new Clip(name, seconds).Move(
            Channel.Position,
            Ladder,
            (0, from * Reach, 0, 0),
            (seconds, to * Reach, 0, 0)
        );
    }
}
