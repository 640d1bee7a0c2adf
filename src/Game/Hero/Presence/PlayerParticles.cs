using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero.Presence;

/// <summary>What glitters, sparks and shines around the player.</summary>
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

    /// <summary>Puts the better tool in the player's hand for a moment.</summary>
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

    /// <summary>The player has changed what it wears.</summary>
    public void PutOn() => HelmetUpgrade.OrNull()?.Play();

    public void PlayPowerUp() => PowerUp.OrNull()?.Play();

    public void StopPowerUp() => PowerUp.OrNull()?.Stop();

    private void Show(ToolType tool)
    {
        if (ShowToolAfterUpgrade)
            GetInParents<PlayerInventory>()?.HandSwitch.ShowToolForTime(tool, SecondsInHand);
    }
}
