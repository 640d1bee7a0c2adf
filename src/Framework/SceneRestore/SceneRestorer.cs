/*
 * Snapshot gathers the marked objects and lets each one record its state; Restore needs such a
 * snapshot and sends them back to it. Restore first places the marked objects, then calls the
 * registered ISceneRestorable components, and leaves the rest to the Release routine. That routine
 * waits some physics steps before it frees the held bodies and announces the end, so a restore
 * isn't complete when Restore returns.
 */
namespace Velmora.SceneRestore;

/// <summary>
/// Remembers where the marked objects of all loaded scenes are, and can put them back there any number of times.
/// </summary>
public sealed class SceneRestorer : MonoBehaviourSingleton<SceneRestorer>
{
    private readonly List<RestorableObject> _restorables = [];
    /// <summary>
    /// ForgetDestroyed doesn't cover this set, so whoever registers here must also unregister.
    /// </summary>
    private readonly HashSet<ISceneRestorable> _sceneRestorables = [];
    private bool _hasSnapshot;

    /// <summary>
    /// True if it looks for marked objects whenever it takes a snapshot. Otherwise only registered ones take part.
    /// </summary>
    public bool RefreshOnSnapshot { get; set; } = true;

    /// <summary>Physics steps for which bodies are held, once all are back.</summary>
    public int PhysicsSettleTicks { get; set; } = 2;

    public event Action? OnSnapshotTaken;

    public event Action? OnRestoreCompleted;

    public IReadOnlyList<RestorableObject> Restorables => _restorables;

    public void Register(RestorableObject restorable)
    {
        if (!_restorables.Contains(restorable))
            _restorables.Add(restorable);
    }

    public void Unregister(RestorableObject restorable) => _restorables.Remove(restorable);

    public void Register(ISceneRestorable restorable) => _sceneRestorables.Add(restorable);

    public void Unregister(ISceneRestorable restorable) => _sceneRestorables.Remove(restorable);

    public void CollectRestorables()
    {
        // Registered objects go too, and stay only if the search finds them again.
        _restorables.Clear();
        _restorables.AddRange(Game.Current.Scenes.FindAll<RestorableObject>(inactive: true));
    }

    public void Snapshot()
    {
        if (RefreshOnSnapshot)
            CollectRestorables();
        ForgetDestroyed();
        foreach (var restorable in _restorables)
            restorable.CaptureSnapshot();
        _hasSnapshot = true;
        OnSnapshotTaken?.Invoke();
        GameLog.Current.Message($"[SceneRestorer] Snapshot captured for {_restorables.Count} restorables.");
    }

    public void Restore()
    {
        if (!_hasSnapshot)
        {
            GameLog.Current.Warning("[SceneRestorer] Restore() called but no snapshot exists. Call Snapshot() first.");
            return;
        }

        // A release still waiting from an earlier restore would free the bodies too soon. The
        // restore it belonged to then never raises OnRestoreCompleted.
        StopRoutines();
        ForgetDestroyed();
        foreach (var restorable in _restorables)
            restorable.ApplySnapshot();
        foreach (var restorable in _sceneRestorables)
            if (restorable.NeedsRestore)
                restorable.Restore();
        Run(Release());
    }

    private IEnumerator<Wait> Release()
    {
        // With 2 the bodies stay kinematic for two physics steps; with 0 they are freed without a
        // wait.
        for (var i = 0; i < PhysicsSettleTicks; i++)
            yield return Wait.PhysicsStep;
        // Objects may have been destroyed during the wait.
        ForgetDestroyed();
        foreach (var body in _restorables.OfType<RigidbodyRestorable>())
            body.UnfreezeAfterRestore();
        OnRestoreCompleted?.Invoke();
        GameLog.Current.Message("[SceneRestorer] Restore completed.");
    }

    private void ForgetDestroyed() => _restorables.RemoveAll(static one => !one.Exists());
}
