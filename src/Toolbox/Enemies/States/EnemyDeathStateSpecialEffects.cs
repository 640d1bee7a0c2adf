namespace Torvik.Enemies.States;

/// <summary>Vanishes at once, in smoke or a burst of light, and doesn't lie about.</summary>
public sealed class EnemyDeathStateSpecialEffects : EnemyDeadState
{
    private List<SkinnedRenderer> _meshes = [];

    public EnemyDeathStateSpecialEffects() => LieSeconds = 2;

    /// <summary>What is seen and heard instead, for <see cref="EnemyDeadState.LieSeconds"/>.</summary>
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
