using Torvik.Hero;

namespace Torvik.Tavern;

/// <summary>Lets the innkeeper's movements be heard and seen. Called by his clips.</summary>
public sealed class InnkeeperAnimationListener : Component
{
    /// <summary>He jumps only for a guest who is near enough to see it.</summary>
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
