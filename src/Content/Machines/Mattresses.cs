using Oskel;
using Torvik.Content.Floors;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Machines;

namespace Torvik.Content.Machines;

/// <summary>
/// Impounded mattresses whose springs are as good as new: they throw people over what lies behind them.
/// </summary>
[Content]
public static class Mattresses
{
    private const string Bed = "Bed";

    /// <summary>
    /// Parts of a bounce: the mattress gives way, then carries the player up, and he is down again at
    /// <see cref="Lands"/>.
    /// </summary>
    private const float GivesWay = .04f;
    private const float Lands = .5f;

    /// <summary>The height of a bounce, just above the head of somebody who stands beside the mattress.</summary>
    private const float Height = .115f;
    private const float Steepness = Height * 4 / (Lands - GivesWay);

    private static readonly AnimTrigger IsSteppedOn = new("Stepped on");

    private static readonly AnimatorController Moves = new()
    {
        ["Rest"] = new(new Clip("Rest", 1, loop: true).Move(Channel.Size, Bed, (0, 1, 1, 1), (1, 1, 1, 1)))
        {
            { IsSteppedOn, "Spring" },
        },
        ["Spring"] = new(
            new Clip("Spring", .8f).Move(
                Channel.Size,
                Bed,
                E.Out,
                (0, 1.05f, .55f, 1.05f),
                (.08f, 1.08f, .3f, 1.08f),
                (.2f, .92f, 1.6f, .92f),
                (.36f, 1.04f, .75f, 1.04f),
                (.52f, .98f, 1.15f, .98f),
                (.8f, 1, 1, 1)
            )
        )
        {
            { IsSteppedOn, "Spring", 0, true },
            { When.End, "Rest" },
        },
    };

    private static Curve Arc =>
        new()
        {
            { GivesWay, 0, 0, Steepness },
            { (GivesWay + Lands) / 2, Height },
            { Lands, 0, -Steepness, 0 },
        };

    public static void Mattress(this CaveBuilder cave, float x, float z)
    {
        const float Room = 2.6f;

        cave.Stand(Machine(), x, z, facing: x * 7 % 30);
        cave.Keep(x, z, Room);
    }

    public static GameObject Machine()
    {
        var animator = new Animator { Controller = Moves };
        return new("Mattress")
        {
            new GameObject(Bed) { new MeshRenderer { Model = RepossessionYard.Mattress } },
            animator,
            new BoxCollider
            {
                Size = new(3, .8f, 2),
                Centre = new(0, .4f, 0),
                IsTrigger = true,
            },
            GameSounds.PeaPop.ToObject(out var boing, pitchDeviation: .08f, reach: 20),
            new PlayerBounceUp { JumpAnim = Arc, OnBounce = { boing.PlaySound, () => animator.Fire(IsSteppedOn) } },
        };
    }
}
