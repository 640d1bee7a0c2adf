namespace Torvik.Performance;

/// <summary>Guesses which quality a machine can hold from what it has, before it draws anything.</summary>
public abstract class PerformanceTest
{
    /// <summary>How much the test counts compared with the others.</summary>
    public float FinalResultRatio { get; init; } = 1;

    /// <summary>The least result that each quality needs, from the lowest quality up.</summary>
    public required IReadOnlyList<float> Results { get; init; }

    /// <summary>What this machine has; null if that can't be told.</summary>
    protected abstract float? Result { get; }

    /// <returns>The number of the quality that the tests suggest on average; null if none of them can tell.</returns>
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

/// <summary>Tests the machine's memory in megabytes.</summary>
public sealed class MemoryTest : PerformanceTest
{
    protected override float? Result => Machine.Memory;
}

/// <summary>Tests the graphics card's own memory in megabytes.</summary>
public sealed class GraphicsMemoryTest : PerformanceTest
{
    protected override float? Result => Machine.Graphics.Memory > 0 ? Machine.Graphics.Memory : null;
}

/// <summary>Tests the charge of the battery in percent.</summary>
public sealed class BatteryTest : PerformanceTest
{
    protected override float? Result => Machine.BatteryLevel * 100;
}

/// <summary>Tests the <see cref="GraphicsFacts.ShaderLevel"/>.</summary>
public sealed class ShaderLevelTest : PerformanceTest
{
    protected override float? Result => Machine.Graphics.ShaderLevel > 0 ? Machine.Graphics.ShaderLevel : null;
}
