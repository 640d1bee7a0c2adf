namespace Torvik.Enemies.Attacks;

/// <summary>
/// Something that an enemy does for all to see. Its <see cref="EnemyActionInvoker"/> calls these in every game that sees it.
/// </summary>
internal interface IEnemyAction
{
    /// <param name="target">Whom it is meant for, if that matters.</param>
    /// <param name="draw">What chance has decided: which blow it is, or the seed of all that follows.</param>
    void OnNetworkStart(Transform? target, int draw);

    void OnNetworkHit() { }

    void OnNetworkStop() { }
}
