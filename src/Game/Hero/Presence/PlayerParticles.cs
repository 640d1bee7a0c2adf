namespace Torvik.Hero.Presence;

/// <summary>What glitters, sparks and shines around the player.</summary>
public sealed class PlayerParticles : MonoSingleton<PlayerParticles>
{
    public ParticleSystem? Sparks { get; set; }
    public ParticleSystem? Hit { get; set; }
    public ParticleSystem? SuperPickaxeHit { get; set; }
    public ParticleSystem? PickaxeUpgrade { get; set; }
    public ParticleSystem? HelmetUpgrade { get; set; }
    public ParticleSystem? WeaponUpgrade { get; set; }
    public ParticleSystem? PowerUp { get; set; }

    public void OnHitRockEffects()
    {
        Sparks.OrNull()?.Play();
        Hit.OrNull()?.Play();
    }

    public void OnSuperPickaxeHit() => SuperPickaxeHit.OrNull()?.Play();

    public void UpgradePickaxe() => PickaxeUpgrade.OrNull()?.Play();

    public void UpgradeWeapon() => WeaponUpgrade.OrNull()?.Play();

    public void UpgradeHelmet() => HelmetUpgrade.OrNull()?.Play();

    public void PlayPowerUp() => PowerUp.OrNull()?.Play();

    public void StopPowerUp() => PowerUp.OrNull()?.Stop();
}
