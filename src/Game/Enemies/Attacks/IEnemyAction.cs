namespace Torvik.Enemies.Attacks;

/// <summary>
/// Something that an enemy does in every game that sees it. Its <see cref="EnemyActionInvoker"/> calls these methods
/// there.
/// </summary>
internal interface IEnemyAction
{
    /// <param name="target">The target that the action is meant for, if that matters.</param>
    /// <param name="place">Where the target stands for the game that decides: the target's own game is ahead of it.</param>
    /// <param name="draw">What was drawn by chance: the blow, or the seed of everything that follows.</param>
    void OnNetworkStart(Transform? target, Vector3 place, int draw);

    /// <param name="place">The place at which the enemy aims.</param>
    void OnNetworkHit(Vector3 place) { }

    void OnNetworkStop() { }
}
