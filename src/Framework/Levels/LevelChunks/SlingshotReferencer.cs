namespace Velmora.Levels.LevelChunks;

/// <summary>The machine that sends the player into a level. It stands at the beginning of the chunk that is played.</summary>
public sealed class SlingshotReferencer : MonoSingleton<SlingshotReferencer>
{
    /// <summary>Where the player stands first, seen from the machine.</summary>
    public required Vector3 PlanePosition { get; init; }

    /// <summary>What the band hangs between. Nobody runs through them.</summary>
    public required CapsuleCollider RightArm { get; init; }

    /// <inheritdoc cref="RightArm"/>
    public required CapsuleCollider LeftArm { get; init; }
}
