namespace Engine;

/// <summary>Says how likely its child is to be chosen by a parent that chooses by utility.</summary>
public sealed class WeightTask : DecoratorTask
{
    public int Weight { get; set; } = 1;
    public override float Utility => Weight;

    protected override bool MayRun => !HasEndedChild;
}
