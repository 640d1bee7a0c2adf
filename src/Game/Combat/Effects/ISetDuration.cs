namespace Torvik.Combat;

/// <summary>A part of what is seen of an effect that goes by the effect's time, such as a wick.</summary>
public interface ISetDuration
{
    /// <param name="seconds">Or <see cref="EffectParamsStruct.Endless"/>.</param>
    void SetDuration(float seconds);
}
