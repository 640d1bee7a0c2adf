namespace Velmora;

/// <summary>Throws the dice whenever an animator enters a state, such as for one of several ways to idle.</summary>
/// <param name="maxValue">Is never reached.</param>
public sealed class AnimatorRandomIntParam(AnimInt parameter, int minValue, int maxValue) : ISharedData
{
    public void Enter(Animator animator) => animator.Set(parameter, Dice.Range(minValue, maxValue));
}
