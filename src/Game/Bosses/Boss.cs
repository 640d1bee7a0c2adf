using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Bosses;

/// <summary>What an enemy has more when it is a boss: it is introduced, and from then on bar and camera keep it in sight.</summary>
public sealed class Boss : Component, IBossIntro
{
    private Enemy _enemy = null!;
    private BossView _view = null!;

    /// <summary>From the camera, in world units, at least.</summary>
    public float ViewDistance { get; init; } = Framing.CloseDistance;

    /// <summary>Of its body, in world units.</summary>
    public required float Height { get; init; }

    /// <inheritdoc cref="BossView"/>
    public float ViewMiddle { get; init; } = .38f;

    [Runtime]
    public bool IsCutsceneDone { get; private set; }

    public void BeginFight()
    {
        IsCutsceneDone = true;
        // It fights across its whole hall, and the bar must not go while the player runs.
        Get<HealthGlobalPresenter>()?.ForceBarToBeShown();
    }

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _view = GameObject.Add(new BossView(priority: 12, ViewDistance, pitch: 47, ViewMiddle, Height));
    }

    protected override void OnDisable()
    {
        IsCutsceneDone = false;
        Get<HealthGlobalPresenter>()?.DisableAlwaysShow();
    }

    protected override void OnFrame()
    {
        if (IsCutsceneDone && !_enemy.Health.IsDead && _enemy.Target is { } player)
            _view.Show(player.Transform);
        else
            _view.Hide();
    }
}
