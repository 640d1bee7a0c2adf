using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Decides what its object does by running a tree of tasks, once a frame. It starts when it is enabled, and what runs
/// when it is disabled is interrupted.
/// </summary>
public sealed class TaskTree : Component
{
    private bool _isAwake;

    public required TreeTask Root { get; set; }

    /// <summary>The values that tasks look up by name.</summary>
    public List<Shared> Variables { get; } = [];

    /// <summary>True if the tree begins anew in the frame after its end.</summary>
    public bool Repeats { get; set; }

    /// <summary>True while everything stays where it is.</summary>
    [Runtime]
    public bool IsPaused { get; set; }

    public TaskResult Result { get; private set; }

    public event Action<TaskResult>? Completed;

    internal int Ticks { get; private set; }

    /// <summary>The variable of that name. It is made if there is none.</summary>
    public Shared<T> Variable<T>(string name)
    {
        if (!TryGetVariable<T>(name, out var variable))
            Variables.Add(variable = new(name));
        return variable;
    }

    /// <returns>False when there is none of that name. One that holds something else is a mistake, and throws.</returns>
    public bool TryGetVariable<T>(string name, [NotNullWhen(true)] out Shared<T>? variable)
    {
        variable = (Shared<T>?)Variables.Find(one => one.Name == name);
        return variable is not null;
    }

    /// <summary>Interrupts what runs and begins at the root.</summary>
    public void Restart()
    {
        Root.Interrupt();
        Result = TaskResult.Running;
    }

    protected override void OnEnable()
    {
        IsPaused = false;
        Result = TaskResult.Running;
        if (!_isAwake)
            Root.Wake(this);
        _isAwake = true;
    }

    protected override void OnFrame()
    {
        if (IsPaused || Result != TaskResult.Running)
            return;

        Ticks++;
        var result = Root.Update();
        if (result != TaskResult.Running)
            End(result);
    }

    protected override void OnDisable()
    {
        Root.Interrupt();
        Result = TaskResult.Inactive;
    }

    private void End(TaskResult result)
    {
        Result = Repeats ? TaskResult.Running : result;
        Root.TellTreeEnd();
        Completed?.Invoke(result);
    }
}
