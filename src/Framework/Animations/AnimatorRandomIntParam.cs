namespace Velmora;

/// <summary>Draws a number whenever an animator enters a state, such as for one of several ways to idle.</summary>
/// <param name="maxValue">The number above the highest one that is drawn.</param>
public sealed class AnimatorRandomIntParam(AnimInt parameter, int minValue, int maxValue) : ISharedData
{
    public void Enter(Animator animator) => animator.Set(parameter, Dice.Range(minValue, maxValue));
}
