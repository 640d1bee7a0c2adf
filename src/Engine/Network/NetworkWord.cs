namespace Engine;

/// <summary>
/// Networked numbers are kept as whole words: all peers and the server then hold exactly the same, and small changes
/// are short on the wire.
/// </summary>
internal static class NetworkWord
{
    private const double Thousandth = 0.001;
    private const float TurnSteps = 32767;

    /// <summary>In thousandths; up to two million either way.</summary>
    public static uint FromFloat(float value)
    {
        var thousandths = Math.Round(value / Thousandth, MidpointRounding.AwayFromZero);
        return (uint)(int)Math.Clamp(thousandths, int.MinValue, int.MaxValue);
    }

    public static float ToFloat(uint word) => (float)((int)word * Thousandth);

    /// <summary>For the parts of a rotation, which lie between -1 and 1.</summary>
    public static uint FromPart(float part) => (uint)(int)MathF.Round(part * TurnSteps);

    public static float ToPart(uint word) => (int)word / TurnSteps;
}
