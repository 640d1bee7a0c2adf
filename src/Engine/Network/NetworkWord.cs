namespace Engine;

/// <summary>
/// Networked numbers are kept as whole words. So all peers and the server hold exactly the same, and small changes are
/// short on the wire.
/// </summary>
internal static class NetworkWord
{
    private const double Thousandth = 0.001;

    /// <summary>The number of steps that fits into two bytes on the wire.</summary>
    private const float TurnSteps = 8191;

    /// <summary>Keeps a number in thousandths, up to two million either way.</summary>
    public static uint FromFloat(float value)
    {
        var thousandths = Math.Round(value / Thousandth, MidpointRounding.AwayFromZero);
        return (uint)(int)Math.Clamp(thousandths, int.MinValue, int.MaxValue);
    }

    public static float ToFloat(uint word) => (float)((int)word * Thousandth);

    /// <summary>Keeps a part of a rotation, which lies between -1 and 1.</summary>
    public static uint FromPart(float part) => (uint)(int)MathF.Round(part * TurnSteps);

    public static Quaternion ToTurn(uint x, uint y, uint z, uint w)
    {
        var turn = new Quaternion(ToPart(x), ToPart(y), ToPart(z), ToPart(w));
        return turn == default ? Quaternion.Identity : Quaternion.Normalize(turn);
    }

    private static float ToPart(uint word) => (int)word / TurnSteps;
}
