using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The player's footsteps. The clips call it whenever a foot comes down.</summary>
public sealed class PlayerMovementSounds : Component
{
    private const float KneeHeight = 1;

    private IMovement? _movement;

    /// <summary>For ground that nothing else is known of.</summary>
    public required OskelSoundSourceCompatibilityWrapper WalkingStone { get; set; }

    public Dictionary<Footing, OskelSoundSourceCompatibilityWrapper> OtherGround { get; set; } = [];

    public void StepSound()
    {
        if (_movement is { Enabled: true, IsMoving: true })
            OtherGround.GetValueOrDefault(FindFooting(), WalkingStone).PlaySound();
    }

    protected override void OnCreate() => _movement = Get<IMovement>();

    private Footing FindFooting()
    {
        var knee = Transform.Position + Vector3.UnitY * KneeHeight;
        var others = Layers.All & ~Layers.Mask(PlayerFacade.BodyLayer);
        var ground = Game.Current.Physics.Ray(knee, -Vector3.UnitY, KneeHeight * 2, others);
        return ground?.Collider.GetInParents<IFooting>()?.At(Transform.Position) ?? Footing.Stone;
    }
}
