namespace Velmora;

/// <summary>Keeps the seconds that an animator has spent in a state in one of its parameters.</summary>
public sealed class AnimatorTimerParamBehaviour(AnimFloat parameter) : ISharedData
{
    public void Enter(Animator animator) => animator.Set(parameter, 0f);

    public void Frame(Animator animator) => animator.Set(parameter, animator.Get(parameter) + Time.Delta);
}
