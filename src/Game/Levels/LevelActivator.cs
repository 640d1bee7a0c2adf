namespace Torvik.Levels;

/// <summary>Activates its object from a certain level on.</summary>
public sealed class LevelActivator : Component
{
    public required LevelNode LevelNode { get; init; }

    /// <summary>The level, in the way of <see cref="LevelNode.Value"/>, from 0.</summary>
    public int ActivationLevel { get; init; } = 1;

    protected override void OnCreate()
    {
        LevelNode.Changed += Check;
        Check();
    }

    protected override void OnDestroy() => LevelNode.Changed -= Check;

    private void Check() => GameObject.Active = LevelNode.Value >= ActivationLevel;
}
