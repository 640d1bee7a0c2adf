namespace Velmora;

/// <summary>
/// Keeps a parameter on, or off, while an animator is in a state. Give its methods to the state: <c>new AnimState(clip,
/// enter: changer.Enter, exit: changer.Exit)</c>.
/// </summary>
public sealed class AnimatorBoolParamChanger(AnimBool parameter, bool makeTrueOnEnter = true) : ISharedData
{
    public void Enter(Animator animator) => animator.Set(parameter, makeTrueOnEnter);

    public void Exit(Animator animator) => animator.Set(parameter, !makeTrueOnEnter);
}
