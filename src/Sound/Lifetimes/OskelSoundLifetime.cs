namespace Oskel;

/// <summary>Base of components that decide when a source is in use.</summary>
public abstract class OskelSoundLifetime : OskelSoundComponent, ISoundLifetime
{
    private ISoundLifetime Lifetime => ReferencedSoundSource.GetLifetime();

    public bool IsUsed => Lifetime.IsUsed;
    public bool CanBeUsed => Lifetime.CanBeUsed;

    public void Use() => Lifetime.TryUse();

    public void Release() => Lifetime.TryRelease();
}
