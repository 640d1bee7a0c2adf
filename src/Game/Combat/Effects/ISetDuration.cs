namespace Torvik.Combat;

/// <summary>A part of an effect's visual that depends on the effect's time, such as a wick.</summary>
public interface ISetDuration
{
    /// <param name="seconds">The time, or <see cref="EffectParamsStruct.Endless"/>.</param>
    void SetDuration(float seconds);
}
