namespace Torvik.Content.Town;

/// <summary>What is thrown into the air when there is something to be glad of.</summary>
public static class Celebrations
{
    public static GameObject Confetti(Vector3 place, out ParticleSystem confetti)
    {
        confetti = Paper(Color.Hex(0xFFC23A));
        var all = new GameObject("Confetti", at: place) { confetti };
        foreach (var color in (uint[])[0xFF4F7B, 0x4FA8FF, 0x7ED957])
            all.Add(new GameObject("Paper") { Paper(Color.Hex(color)) });
        return all;
    }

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
