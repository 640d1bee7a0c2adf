namespace Torvik.Enemies.Attacks;

/// <summary>
/// Something that an enemy does for all to see. Its <see cref="EnemyActionInvoker"/> calls these in every game that sees it.
/// </summary>
internal interface IEnemyAction
{
    /// <param name="target">Whom it is meant for, if that matters.</param>
    /// <param name="place">Where that one stands for the game that decides: his own is ahead of it.</param>
    /// <param name="draw">What chance has decided: which blow it is, or the seed of all that follows.</param>
    void OnNetworkStart(Transform? target, Vector3 place, int draw);

    /// <param name="place">Where it aims.</param>
    void OnNetworkHit(Vector3 place) { }

    void OnNetworkStop() { }
}
