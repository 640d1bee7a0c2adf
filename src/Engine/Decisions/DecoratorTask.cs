namespace Engine;

/// <summary>A task that changes when its only child runs, or what comes of it.</summary>
public abstract class DecoratorTask : ParentTask;
