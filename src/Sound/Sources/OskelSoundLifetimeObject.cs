/*
 * Answers every question about a source's use by passing the source to the user, and keeps no
 * state itself.
 */
namespace Oskel;

internal sealed class OskelSoundLifetimeObject(IInternalSoundSource source, ISoundUser user) : ISoundLifetime
{
    public bool IsUsed => user.IsUsed(source);
    public bool CanBeUsed => user.CanBeUsed(source);

    public void Use() => user.Use(source);

    public void Release() => user.Release(source);
}
