using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The player's footsteps. The clips call it whenever a foot comes down.</summary>
public sealed class PlayerMovementSounds : Component
{
    private IMovement? _movement;

    public required OskelSoundSourceCompatibilityWrapper WalkingStone { get; set; }

    public void StepSound()
    {
        if (_movement is { Enabled: true, IsMoving: true })
            WalkingStone.PlaySound();
    }

    protected override void OnCreate() => _movement = Get<IMovement>();
}
