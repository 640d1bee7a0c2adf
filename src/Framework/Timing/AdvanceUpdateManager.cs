namespace Velmora;

/// <summary>
/// Calls code that is no component, every few frames or physics steps. All calls end with the scene that was active
/// when the first of them was ordered.
/// </summary>
public sealed class AdvanceUpdateManager : Component
{
    private static readonly PerGame<AdvanceUpdateManager?> Current = new();
    private readonly List<UpdateEntity> _entities = [];

    public static bool InstanceExists => Current.Value.Exists();

    private static AdvanceUpdateManager Instance
    {
        get
        {
            if (Current.Value.OrNull() is { } live)
                return live;
            var manager = new AdvanceUpdateManager();
            Game.Current.Scenes.Active.Add(new GameObject(nameof(AdvanceUpdateManager)) { manager });
            return Current.Value = manager;
        }
    }

    /// <param name="interval">
    /// The time between two calls, in frames or physics steps. The first call comes with the next of them.
    /// </param>
    /// <returns>The handle for <see cref="Stop"/>.</returns>
    public static UpdateEntity StartUpdate(Action onUpdateAction, Updates updateType, int interval = 1)
    {
        if (updateType is not (Updates.Update or Updates.FixedUpdate or Updates.LateUpdate))
            throw new ArgumentOutOfRangeException(nameof(updateType), updateType, "That is no moment of a frame.");
        var entity = new UpdateEntity(onUpdateAction, updateType, Math.Max(1, interval));
        Instance._entities.Add(entity);
        return entity;
    }

    /// <summary>A call that is due at this very moment may still be made.</summary>
    public static void Stop(UpdateEntity? updateEntity) => updateEntity?.Stop();

    protected override void OnFrame() => Tick(Updates.Update);

    protected override void OnPhysicsStep() => Tick(Updates.FixedUpdate);

    protected override void OnLateFrame() => Tick(Updates.LateUpdate);

    private void Tick(Updates moment)
    {
        _entities.RemoveAll(static entity => entity.IsStopped);
        for (var i = 0; i < _entities.Count; i++)
            if (_entities[i].Moment == moment)
                _entities[i].Tick();
    }
}
