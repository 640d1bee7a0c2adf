/*
 * Draws a debug line that starts at the bot's movement target, not at the bot, and succeeds in the
 * same update.
 */
namespace Torvik.Multiplayer;

/// <summary>Shows testers where the bot is going.</summary>
public sealed class DrawActualTargetRay : BotActionNode
{
    public Shared<Vector3> Direction { get; init; } = Vector3.UnitY;
    public Shared<Color> Color { get; init; } = Engine.Color.White;

    protected override TaskResult OnUpdate()
    {
        // Direction is added unscaled, so its length is the line's length: the default draws one
        // unit along Y.
        DebugLines.Draw(Movement.ActualTarget, Movement.ActualTarget + Direction.Value, Color.Value);
        return TaskResult.Success;
    }
}
