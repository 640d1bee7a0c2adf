namespace Engine;

/// <summary>Stays set until a transition uses it up.</summary>
public sealed class AnimTrigger(string name) : AnimParameter(name, 0)
{
    public static implicit operator AnimCondition(AnimTrigger parameter) => new(parameter, Comparison.Above, .5f);
}
