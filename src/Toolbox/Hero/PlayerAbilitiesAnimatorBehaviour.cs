namespace Torvik.Hero;

/// <summary>
/// Holds the player still while its figure shows more than walking. For the states in which it may walk:
/// <c>new AnimState(walk, enter: PlayerAbilitiesAnimatorBehaviour.Enter, exit: PlayerAbilitiesAnimatorBehaviour.Exit)</c>.
/// </summary>
public static class PlayerAbilitiesAnimatorBehaviour
{
    public static void Enter(Animator animator) =>
        animator.GetInParents<PlayerFacade>()?.Control.Unlock(nameof(PlayerAbilitiesAnimatorBehaviour));

    public static void Exit(Animator animator) =>
        animator.GetInParents<PlayerFacade>()?.Control.Lock(nameof(PlayerAbilitiesAnimatorBehaviour));
}
