namespace Torvik.Combat;

/// <summary>A part of an effect's visual that depends on how much it hurts at first.</summary>
public interface ISetDamageMultiplier
{
    /// <param name="multiplier"><see cref="EffectParamsStruct.MultiplierDmgOnStart"/>.</param>
    void SetDamageMultiplier(float multiplier);
}
