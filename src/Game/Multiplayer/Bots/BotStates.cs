namespace Torvik.Multiplayer;

/// <summary>What a bot is about.</summary>
public enum BotStates
{
    Fighting,
    Mining,
    Upgrading,
    Idle,
}
