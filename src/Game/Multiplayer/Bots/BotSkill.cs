namespace Torvik.Multiplayer;

/// <summary>How well a bot plays.</summary>
/// <param name="Reaction">Seconds between the moment when it could see something and its reaction.</param>
/// <param name="Greed">How much it takes a risk for a gain, from 0 to 1.</param>
/// <param name="Aim">How well it judges a distance, a blow on the floor, or an enemy's strength, from 0 to 1.</param>
public readonly record struct BotSkill(float Reaction, float Greed, float Aim)
{
    /// <summary>The skill of a person who has played for some evenings.</summary>
    public static BotSkill Usual => Of(.5f);

    /// <param name="level">0 for a person who plays for the first time, 1 for the best.</param>
    public static BotSkill Of(float level) => new(.62f - .36f * level, .75f - .5f * level, .25f + .7f * level);
}
