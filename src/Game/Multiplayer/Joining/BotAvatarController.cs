namespace Torvik.Multiplayer;

/// <summary>Draws a name and a picture for a bot that stands in for a player.</summary>
public sealed class BotAvatarController : Component
{
    public required IReadOnlyList<string> Names { get; init; }

    /// <summary>The number of pictures.</summary>
    public required int Avatars { get; init; }

    public string GetNickName() => Dice.Pick(Names);

    public int GetAvatar() => Dice.Range(0, Avatars);
}
