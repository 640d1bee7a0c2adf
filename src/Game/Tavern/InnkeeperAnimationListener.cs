using Torvik.Hero;

namespace Torvik.Tavern;

/// <summary>
/// Passes on the innkeeper's movements, so that they can be heard and seen. His animation clips call it.
/// </summary>
public sealed class InnkeeperAnimationListener : Component
{
    /// <summary>
    /// The volume in which a guest is near enough to see the innkeeper jump. Otherwise he doesn't jump.
    /// </summary>
    public required PlayerDetector PlayerDetector { get; init; }

    public Signal OnJump { get; } = [];
    public Signal OnBreak { get; } = [];
    public Signal OnStand { get; } = [];
    public Signal OnStep { get; } = [];

    public void Jump()
    {
        if (PlayerDetector.IsPlayerDetected)
            OnJump.Raise();
    }

    public void Break() => OnBreak.Raise();

    public void Stand() => OnStand.Raise();

    public void Step() => OnStep.Raise();
}
