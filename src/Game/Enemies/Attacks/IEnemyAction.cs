namespace Torvik.Enemies.Attacks;

/// <summary>
/// Something that an enemy does for all to see. Its <see cref="EnemyActionInvoker"/> calls these in every game that sees it.
/// </summary>
internal interface IEnemyAction
{
    /// <param name="target">Whom it is meant for, if that matters.</param>
    /// <param name="place">Where the target stands for the game that decides: the target's own game is ahead of it.</param>
    /// <param name="draw">What chance has decided: the blow, or the seed of everything that follows.</param>
    void OnNetworkStart(Transform? target, Vector3 place, int draw);

    /// <param name="place">Where it aims.</param>
    void OnNetworkHit(Vector3 place) { }

    void OnNetworkStop() { }
}
