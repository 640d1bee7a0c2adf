namespace Oskel;

/// <summary>Tells when a source is in use. Then its clips are in memory and it can play.</summary>
public interface ISoundLifetime
{
    /// <summary>True while it is in use, and after a release until the last play has stopped.</summary>
    bool IsUsed { get; }

    /// <summary>True if it isn't in use, even while its last plays may still be heard.</summary>
    bool CanBeUsed { get; }

    void Use();

    void Release();
}
