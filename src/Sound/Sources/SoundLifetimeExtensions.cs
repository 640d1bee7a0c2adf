namespace Oskel;

public static class SoundLifetimeExtensions
{
    /// <returns>False when it is in use already.</returns>
    public static bool TryUse(this ISoundLifetime lifetime)
    {
        if (!lifetime.CanBeUsed)
            return false;

        lifetime.Use();
        return true;
    }

    /// <returns>False when it is not in use.</returns>
    public static bool TryRelease(this ISoundLifetime lifetime)
    {
        if (!lifetime.IsUsed)
            return false;

        lifetime.Release();
        return true;
    }
}
