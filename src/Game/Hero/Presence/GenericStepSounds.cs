using Oskel;

namespace Torvik.Hero.Presence;

/// <summary>The footsteps of any character whose clips call it.</summary>
public sealed class GenericStepSounds : Component
{
    public required OskelSoundSourceCompatibilityWrapper FramedSound { get; set; }

    public void StepSound() => FramedSound.PlaySound();
}
