namespace Torvik.Performance;

/// <summary>Tells from what a machine has, before it draws anything, which quality it may hold.</summary>
public abstract class PerformanceTest
{
    /// <summary>How much it counts beside the others.</summary>
    public float FinalResultRatio { get; init; } = 1;

    /// <summary>The least that each quality takes, from the lowest one up.</summary>
    public required IReadOnlyList<float> Results { get; init; }

    /// <summary>Null where nobody can tell.</summary>
    protected abstract float? Result { get; }

    /// <returns>The number of the quality in the middle of what the tests say; null if none of them says anything.</returns>
    public static int? Guess(IReadOnlyList<PerformanceTest> tests)
    {
        var (sum, weight) = (0f, 0f);
        foreach (var test in tests)
            if (test.Result is { } result)
            {
                sum += test.FinalResultRatio * test.QualityFor(result);
                weight += test.FinalResultRatio;
            }
        return weight > 0 ? (int)MathF.Round(sum / weight) : null;
    }

    private int QualityFor(float result)
    {
        var quality = Results.Count - 1;
        while (quality > 0 && Results[quality] > result)
            quality--;
        return quality;
    }
}

/// <summary>In megabytes.</summary>
public sealed class MemoryTest : PerformanceTest
{
    protected override float? Result => Machine.Memory;
}

/// <summary>In megabytes of the graphics card's own.</summary>
public sealed class GraphicsMemoryTest : PerformanceTest
{
    protected override float? Result => Machine.Graphics.Memory > 0 ? Machine.Graphics.Memory : null;
}

/// <summary>In percent.</summary>
public sealed class BatteryTest : PerformanceTest
{
    protected override float? Result => Machine.BatteryLevel * 100;
}

/// <summary>By <see cref="GraphicsFacts.ShaderLevel"/>.</summary>
public sealed class ShaderLevelTest : PerformanceTest
{
    protected override float? Result => Machine.Graphics.ShaderLevel > 0 ? Machine.Graphics.ShaderLevel : null;
}
