namespace Engine.Tests;

/// <summary>
/// The seconds of a frame at 4, 10, 30, 60 and 144 frames a second. Timed behaviour must be the same at each.
/// </summary>
public sealed class FrameRates : TheoryData<float>
{
    public FrameRates()
    {
        Add(1 / 4f);
        Add(1 / 10f);
        Add(1 / 30f);
        Add(1 / 60f);
        Add(1 / 144f);
    }
}
