/*
 * Enters the bot as an avatar on creation and withdraws it on destruction; its name stays empty
 * until Introduce sets it.
 */
namespace Torvik.Multiplayer;

/// <summary>The name and the picture of a bot.</summary>
public sealed class BotAvatar : Component, IAvatar
{
    [Runtime]
    public string NickName { get; private set; } = "";

    [Runtime]
    public int Avatar { get; private set; }

    string IAvatar.Name => NickName;

    bool IAvatar.HasInputAuthority => false;

    public event Action? PlayerUpdated;

    public void Introduce(string name, int avatar)
    {
        (NickName, Avatar) = (name, avatar);
        // Comes after both assignments, so that handlers read the new name and picture together.
        PlayerUpdated?.Invoke();
    }

    protected override void OnCreate() => IAvatar.Enter(this);

    protected override void OnDestroy() => IAvatar.Leave(this);
}
