namespace Velmora.Levels.LevelChunks;

/// <summary>
/// The machine that sends the player into a level. It stands at the beginning of the chunk that is played.
/// </summary>
public sealed class SlingshotReferencer : MonoSingleton<SlingshotReferencer>
{
    /// <summary>Where the player stands first, seen from the machine.</summary>
    public required Vector3 PlanePosition { get; init; }

    /// <summary>One of the two arms that hold the band. Nobody can run through them.</summary>
    public required CapsuleCollider RightArm { get; init; }

    /// <inheritdoc cref="RightArm"/>
    public required CapsuleCollider LeftArm { get; init; }
}
