namespace Torvik.Strolling;

/// <summary>
/// Succeeds once each time somebody outside the tree has asked for a scene. It comes first in a sequence, before what happens
/// in the scene: while it fails, whoever it is goes on with his day.
/// </summary>
public sealed class CheckForCutscene : ActionTask
{
    /// <summary>The name of such a trigger among the variables of a tree, by which others find it.</summary>
    public const string Trigger = "PlayCutscene";

    /// <summary>Asks all who have such a trigger.</summary>
    public static List<TaskTree> CallEverybody()
    {
        var called = new List<TaskTree>();
        foreach (var walker in Game.Current.Scenes.FindAll<TaskTree>())
            if (walker.TryGetVariable<bool>(Trigger, out var isAsked))
            {
                isAsked.Value = true;
                called.Add(walker);
            }
        return called;
    }

    /// <summary>Asks for it when set to true.</summary>
    public required Shared<bool> PlayCutsceneTrigger { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (!PlayCutsceneTrigger.Value)
            return TaskResult.Failure;

        PlayCutsceneTrigger.Value = false;
        return TaskResult.Success;
    }
}
