/*
 * Hands on the position of the table for the bot's side or for all, and leaves the target as it
 * was if there is none.
 */
namespace Torvik.Multiplayer;

/// <summary>Chooses the table at which bots get well.</summary>
public sealed class FindTeaTable : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (CoopTeaTable.Of(Bot) is not { } table)
            return TaskResult.Failure;

        TargetPosition.Value = table.Transform.Position;
        return TaskResult.Success;
    }
}
