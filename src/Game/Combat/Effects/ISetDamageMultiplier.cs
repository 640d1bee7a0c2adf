namespace Torvik.Combat;

/// <summary>A part of what is seen of an effect that goes by how much it hurts at first.</summary>
public interface ISetDamageMultiplier
{
    /// <param name="multiplier"><see cref="EffectParamsStruct.MultiplierDmgOnStart"/>.</param>
    void SetDamageMultiplier(float multiplier);
}
