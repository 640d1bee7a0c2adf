namespace Torvik.Content.Bosses;

/// <summary>The states of the animator that the Landlady's attacks ask for.</summary>
internal static class LandladyMoves
{
    public const string ClawRight = "ClawRight";
    public const string TailSweep = "TailSweep";
    public const string ScratchAndFire = "ScratchAndFire";
    public const string LongFire = "LongFire";
    public const string Sigh = "Sigh";
    public const string Roar = "Roar";
    public const string TakeOff = "TakeOff";
    public const string Drop = "Drop";
    public const string Descend = "Descend";
    public const string Stunned = "Stunned";

    /// <summary>World units a second. She never hurries.</summary>
    public const float Speed = 5;
}
