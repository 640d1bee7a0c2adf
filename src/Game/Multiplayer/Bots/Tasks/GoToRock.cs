/*
 * Walks to the rock that FindRock left in the shared value, choosing the point beside it anew on
 * each update.
 */
using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Goes up to the rock. A digger who stands beside one digs by himself.</summary>
public sealed class GoToRock : WalkingNode
{
    public required Shared<IDestructableMineable?> Rock { get; init; }

    protected override TaskResult OnUpdate()
    {
        // A rock that is gone counts as done; past this check the value isn't null.
        if (!FindRock.IsThere(Rock.Value))
            return TaskResult.Success;
        if (HasGivenUp)
        {
            // Otherwise FindRock would keep to this rock for as long as it stands and isn't
            // feared.
            Rock.Value = null;
            return TaskResult.Failure;
        }
        if (Bot.MiningDetector.AllDetected.Contains(Rock.Value!.GameObject.Get<IDetectable>()!))
        {
            StandStill();
            return TaskResult.Success;
        }
        GoTo(FindRock.PlaceBeside(Rock.Value, Transform.Position));
        return TaskResult.Running;
    }
}
