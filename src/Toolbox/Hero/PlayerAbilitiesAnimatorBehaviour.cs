namespace Torvik.Hero;

/// <summary>
/// Holds the player still while its figure shows other movements than walking. Use it for the states in which the
/// player may walk: <c>new AnimState(walk, enter: PlayerAbilitiesAnimatorBehaviour.Enter, exit:
/// PlayerAbilitiesAnimatorBehaviour.Exit)</c>.
/// </summary>
public static class PlayerAbilitiesAnimatorBehaviour
{
    public static void Enter(Animator animator) =>
        animator.GetInParents<PlayerFacade>()?.Control.Unlock(nameof(PlayerAbilitiesAnimatorBehaviour));

    public static void Exit(Animator animator) =>
        animator.GetInParents<PlayerFacade>()?.Control.Lock(nameof(PlayerAbilitiesAnimatorBehaviour));
}
