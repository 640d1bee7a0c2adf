using Oskel;

namespace Torvik.Combat;

/// <summary>Plays a sound when the health on the same object is gone.</summary>
public sealed class DeathSoundsPlayer : Component
{
    private IHealth _health = null!;

    public OskelSoundSourceCompatibilityWrapper? Sound { get; init; }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _health.Died += PlayDeathSound;
    }

    protected override void OnDestroy() => _health.Died -= PlayDeathSound;

    private void PlayDeathSound(IHealth health) => Sound.OrNull()?.PlaySound();
}
