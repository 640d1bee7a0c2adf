namespace Device;

/// <summary>The player's account with the platform.</summary>
public sealed class PlayerAccount(Reachability network)
{
    public bool IsSignedIn { get; private set; }

    /// <summary>Signing in fails, as when the player declines.</summary>
    public bool Refuses { get; set; }

    public async Task<bool> SignInAsync()
    {
        await Task.Yield();
        IsSignedIn = !Refuses && network.IsReachable;
        return IsSignedIn;
    }
}
