using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The player's footsteps. The clips call this whenever a foot comes down.</summary>
public sealed class PlayerMovementSounds : Component
{
    /// <summary>
    /// Makes every second step quieter. Five steps fall in a second, and they would rattle like a machine.
    /// </summary>
    private static readonly StreamerConfiguration Soften = static play => play.Settings.Volume *= .5f;

    private IMovement? _movement;
    private bool _isOtherFoot;

    /// <summary>The sound for all other ground.</summary>
    public required OskelSoundSourceCompatibilityWrapper WalkingStone { get; set; }

    public Dictionary<Footing, OskelSoundSourceCompatibilityWrapper> OtherGround { get; set; } = [];

    /// <summary>Raised when a foot has come down, with the kind of ground.</summary>
    public event Action<Footing>? Stepped;

    public void StepSound()
    {
        if (_movement is not { Enabled: true, IsMoving: true })
            return;

        _isOtherFoot = !_isOtherFoot;
        SetFootDown(_isOtherFoot ? null : Soften);
    }

    /// <summary>Plays a step, whether the player walks or not.</summary>
    public void LandSound() => SetFootDown(null);

    protected override void OnCreate() => _movement = Get<IMovement>();

    private void SetFootDown(StreamerConfiguration? strength)
    {
        var footing = Underfoot.Of(Transform);
        OtherGround.GetValueOrDefault(footing, WalkingStone).PlaySound(strength);
        Stepped?.Invoke(footing);
    }
}
