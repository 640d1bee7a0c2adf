namespace Torvik.Levels;

/// <summary>Its object is there from a certain level on.</summary>
public sealed class LevelActivator : Component
{
    public required LevelNode LevelNode { get; init; }

    /// <summary>As <see cref="LevelNode.Value"/> counts, from 0.</summary>
    public int ActivationLevel { get; init; } = 1;

    protected override void OnCreate()
    {
        LevelNode.Changed += Check;
        Check();
    }

    protected override void OnDestroy() => LevelNode.Changed -= Check;

    private void Check() => GameObject.Active = LevelNode.Value >= ActivationLevel;
}
