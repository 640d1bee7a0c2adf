namespace Torvik.Enemies.States;

/// <summary>
/// The death of an enemy that vanishes at once, in smoke or a burst of light, instead of lying there.
/// </summary>
public sealed class EnemyDeathStateSpecialEffects : EnemyDeadState
{
    private List<SkinnedRenderer> _meshes = [];

    public EnemyDeathStateSpecialEffects() => LieSeconds = 2;

    /// <summary>Raised when the enemy vanishes. Its effects have <see cref="EnemyDeadState.LieSeconds"/>.</summary>
    public Signal OnVanished { get; } = [];

    protected override void OnCreate()
    {
        _meshes = GetAllInChildren<SkinnedRenderer>();
        base.OnCreate();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        Show(false);
        OnVanished.Raise();
    }

    protected override void OnExit() => Show(true);

    protected override void Leave() => Enemy.ReturnToPool();

    private void Show(bool value)
    {
        foreach (var mesh in _meshes)
            mesh.Enabled = value;
    }
}
