namespace Torvik.Strolling;

/// <summary>
/// Succeeds once each time somebody outside the tree has asked for a scene. It comes first in a sequence, before the
/// tasks of the scene. While it fails, the character goes on with his day.
/// </summary>
public sealed class CheckForCutscene : ActionTask
{
    /// <summary>
    /// The name of the variable that asks for a scene. Others find it by this name among the variables of a tree.
    /// </summary>
    public const string Trigger = "PlayCutscene";

    /// <summary>Asks all characters whose tree has such a variable to play their scene.</summary>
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

    /// <summary>The variable that asks for the scene when it is true.</summary>
    public required Shared<bool> PlayCutsceneTrigger { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (!PlayCutsceneTrigger.Value)
            return TaskResult.Failure;

        PlayCutsceneTrigger.Value = false;
        return TaskResult.Success;
    }
}
