namespace Engine;

/// <summary>A task that does something.</summary>
public abstract class ActionTask : TreeTask;
