using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The player's footsteps. The clips call it whenever a foot comes down.</summary>
public sealed class PlayerMovementSounds : Component
{
    /// <summary>Five steps fall in a second: one foot leads, or they would rattle like a machine.</summary>
    private static readonly StreamerConfiguration Soften = static play => play.Settings.Volume *= .5f;

    private IMovement? _movement;
    private bool _isOtherFoot;

    /// <summary>For ground that nothing else is known of.</summary>
    public required OskelSoundSourceCompatibilityWrapper WalkingStone { get; set; }

    public Dictionary<Footing, OskelSoundSourceCompatibilityWrapper> OtherGround { get; set; } = [];

    /// <summary>A foot has come down on such ground.</summary>
    public event Action<Footing>? Stepped;

    public void StepSound()
    {
        if (_movement is not { Enabled: true, IsMoving: true })
            return;

        _isOtherFoot = !_isOtherFoot;
        SetFootDown(_isOtherFoot ? null : Soften);
    }

    /// <summary>For feet that come down whether the player walks or not.</summary>
    public void LandSound() => SetFootDown(null);

    protected override void OnCreate() => _movement = Get<IMovement>();

    private void SetFootDown(StreamerConfiguration? strength)
    {
        var footing = Underfoot.Of(Transform);
        OtherGround.GetValueOrDefault(footing, WalkingStone).PlaySound(strength);
        Stepped?.Invoke(footing);
    }
}
