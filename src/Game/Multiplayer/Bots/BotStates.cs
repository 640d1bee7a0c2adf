namespace Torvik.Multiplayer;

/// <summary>What a bot does at the moment.</summary>
public enum BotStates
{
    Fighting,
    Mining,
    Upgrading,
    Idle,
}
