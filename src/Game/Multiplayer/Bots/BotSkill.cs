namespace Torvik.Multiplayer;

/// <summary>How well a bot plays.</summary>
/// <param name="Reaction">Seconds from what it could see to what it does about it.</param>
/// <param name="Greed">0 to 1: how much it stays for, though it should go.</param>
/// <param name="Aim">0 to 1: how seldom it misjudges a distance, a blow on the floor, or somebody's strength.</param>
public readonly record struct BotSkill(float Reaction, float Greed, float Aim)
{
    /// <summary>Somebody who has played for some evenings.</summary>
    public static BotSkill Usual => Of(.5f);

    /// <param name="level">0 for somebody who plays for the first time, 1 for the best.</param>
    public static BotSkill Of(float level) => new(.62f - .36f * level, .75f - .5f * level, .25f + .7f * level);
}
