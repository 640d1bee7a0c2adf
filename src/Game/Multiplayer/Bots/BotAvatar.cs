namespace Torvik.Multiplayer;

/// <summary>Who a bot is to the player beside it.</summary>
public sealed class BotAvatar : Component
{
    [Runtime]
    public string NickName { get; private set; } = "";

    [Runtime]
    public int Avatar { get; private set; }

    public event Action? PlayerUpdated;

    public void Introduce(string name, int avatar)
    {
        (NickName, Avatar) = (name, avatar);
        PlayerUpdated?.Invoke();
    }
}
