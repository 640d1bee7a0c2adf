namespace Oskel;

/// <summary>While a source is in use, its clips are in memory and it can play.</summary>
public interface ISoundLifetime
{
    /// <summary>Still true after a release until the last play has stopped.</summary>
    bool IsUsed { get; }

    /// <summary>Nobody uses it, though its last plays may still be heard.</summary>
    bool CanBeUsed { get; }

    void Use();

    void Release();
}
