using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The player's footsteps. The clips call it whenever a foot comes down.</summary>
public sealed class PlayerMovementSounds : Component
{
    private IMovement? _movement;

    /// <summary>For ground that nothing else is known of.</summary>
    public required OskelSoundSourceCompatibilityWrapper WalkingStone { get; set; }

    public Dictionary<Footing, OskelSoundSourceCompatibilityWrapper> OtherGround { get; set; } = [];

    /// <summary>A foot has come down on such ground.</summary>
    public event Action<Footing>? Stepped;

    public void StepSound()
    {
        if (_movement is { Enabled: true, IsMoving: true })
            LandSound();
    }

    /// <summary>For feet that come down whether the player walks or not.</summary>
    public void LandSound()
    {
        var footing = Underfoot.Of(Transform);
        OtherGround.GetValueOrDefault(footing, WalkingStone).PlaySound();
        Stepped?.Invoke(footing);
    }

    protected override void OnCreate() => _movement = Get<IMovement>();
}
