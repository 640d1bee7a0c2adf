using Oskel;

namespace Torvik.Town;

/// <summary>Lets the smith hammer for every upgrade: sparks fly at each blow, most at the last one.</summary>
public sealed class Smith : Component
{
    private const float FlashIntensity = 5;
    private const float FlashTime = 0.3f;

    private Tween _flash;

    /// <summary>The trigger that begins the work on an upgrade.</summary>
    public static readonly AnimTrigger Change = new("Change");

    public required Animator Animator { get; set; }
    public ParticleSystem? Sparks { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Blow { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Finished { get; set; }

    /// <summary>Particles for every upgrade.</summary>
    public ParticleSystem? Confetti { get; set; }

    /// <summary>A light that flashes with each blow.</summary>
    public PointLight? Glow { get; set; }

    /// <summary>Called by the clip of the hammer.</summary>
    public void Strike()
    {
        Sparks.OrNull()?.Play();
        Blow.OrNull()?.PlaySound();
        if (!Glow.Exists())
            return;

        Glow.Intensity = FlashIntensity;
        _flash.Kill();
        _flash = Tween.To(
            Glow,
            static light => light.Intensity,
            static (light, value) => light.Intensity = value,
            0,
            FlashTime
        );
    }

    protected override void OnEnable()
    {
        if (Blacksmith.Instance is { } blacksmith)
            blacksmith.OnUpgradeSomething += HappySmith;
    }

    protected override void OnDisable()
    {
        if (Blacksmith.Instance is { } blacksmith)
            blacksmith.OnUpgradeSomething -= HappySmith;
    }

    private void HappySmith()
    {
        Animator.Fire(Change);
        Finished.OrNull()?.PlaySound();
        Confetti.OrNull()?.Play();
    }
}
