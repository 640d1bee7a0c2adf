/*
 * Builds particle effects in code and hands them back unplayed: Confetti as one object with four
 * colours of paper, Fireworks as a row of five rockets. Both switch PlaysAtOnce off, so the caller
 * has to start them.
 */
namespace Torvik.Content.Town;

/// <summary>Confetti and fireworks for moments when there is something to be glad of.</summary>
public static class Celebrations
{
    public static GameObject Confetti(Vector3 place, out ParticleSystem confetti)
    {
        // The gold paper sits on the root and goes out through the parameter; the other three
        // colours hang below the root as children and are not handed out singly.
        confetti = Paper(Color.Hex(0xFFC23A));
        var all = new GameObject("Confetti", at: place) { confetti };
        foreach (var color in (uint[])[0xFF4F7B, 0x4FA8FF, 0x7ED957])
            all.Add(new GameObject("Paper") { Paper(Color.Hex(color)) });
        return all;
    }

    /// <summary>Fireworks for the day on which a village is free.</summary>
    public static IEnumerable<ParticleSystem> Fireworks(Vector3 middle)
    {
        ReadOnlySpan<uint> colors = [0xFFC23A, 0xFF4F7B, 0x4FA8FF, 0x7ED957, 0xC98BFF];
        // Filled before the return, so the rockets exist as soon as the method is called, and
        // going through the result twice makes no second row.
        var all = new List<ParticleSystem>();
        for (var i = 0; i < colors.Length; i++)
        {
            // Index 2 is the middle of five, so x runs from -6.8 to 6.8 round the given point; i =
            // 3 gives (3.4, 1.6, 0). A sixth colour would push the row off centre.
            var place = middle + new Vector3((i - 2) * 3.4f, i % 2 * 1.6f, i % 3);
            _ = new GameObject("Firework", at: place) { Firework(Color.Hex(colors[i])).As(out var firework) };
            all.Add(firework);
        }
        return all;
    }

    private static ParticleSystem Firework(Color color) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 90)],
            Duration = .2f,
            Lifetime = (.8f, 1.5f),
            Speed = (5, 8),
            Gravity = 3,
            Drag = 1.6f,
            Size = (.09f, .18f),
            Color = color,
            OtherColor = color.Mix(Color.White, .4f),
            Look = new Puff { Added = .3f, Hardness = .8f },
            Shape = new Ball(.2f),
        };

    private static ParticleSystem Paper(Color color) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 36), new(.35f, 20)],
            Duration = .5f,
            Lifetime = (1.6f, 2.8f),
            Speed = (5, 13),
            Gravity = 6,
            Drag = 1.7f,
            Size = (.14f, .24f),
            Color = color,
            OtherColor = Color.Hex(0xFFE27A),
            Spin = (-400, 400),
            Look = new Shard { Glow = .3f },
        };
}
