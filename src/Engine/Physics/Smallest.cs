namespace Engine;

/// <summary>Solids of no size can't be simulated, but tweens scale things down to nothing.</summary>
internal static class Smallest
{
    private const float Length = 1e-3f;

    public static float OrMore(float length) => MathF.Max(MathF.Abs(length), Length);

    public static Vector3 OrMore(Vector3 size) => Vector3.Max(Vector3.Abs(size), new Vector3(Length));
}
