using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero.Presence;

/// <summary>The particles that glitter, spark and shine around the player.</summary>
public sealed class PlayerParticles : MonoSingleton<PlayerParticles>
{
    private const float SecondsInHand = 3;

    public ParticleSystem? Sparks { get; set; }
    public ParticleSystem? Hit { get; set; }
    public ParticleSystem? SuperPickaxeHit { get; set; }
    public ParticleSystem? PickaxeUpgrade { get; set; }
    public ParticleSystem? HelmetUpgrade { get; set; }
    public ParticleSystem? WeaponUpgrade { get; set; }
    public ParticleSystem? PowerUp { get; set; }

    /// <summary>True if a better tool is shown in the player's hand for a moment.</summary>
    public bool ShowToolAfterUpgrade { get; set; } = true;

    public void OnHitRockEffects()
    {
        Sparks.OrNull()?.Play();
        Hit.OrNull()?.Play();
    }

    public void OnSuperPickaxeHit() => SuperPickaxeHit.OrNull()?.Play();

    public void UpgradePickaxe()
    {
        PickaxeUpgrade.OrNull()?.Play();
        Show(ToolType.Pickaxe);
    }

    public void UpgradeWeapon()
    {
        WeaponUpgrade.OrNull()?.Play();
        Show(ToolType.Weapon);
    }

    /// <summary>Plays the particles for new clothes.</summary>
    public void PutOn() => HelmetUpgrade.OrNull()?.Play();

    public void PlayPowerUp() => PowerUp.OrNull()?.Play();

    public void StopPowerUp() => PowerUp.OrNull()?.Stop();

    private void Show(ToolType tool)
    {
        if (ShowToolAfterUpgrade)
            GetInParents<PlayerInventory>()?.HandSwitch.ShowToolForTime(tool, SecondsInHand);
    }
}
