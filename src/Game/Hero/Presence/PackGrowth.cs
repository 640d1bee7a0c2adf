using Torvik.Items;

namespace Torvik.Hero.Presence;

/// <summary>Lets the backpack on the player's back grow with its upgrades.</summary>
public sealed class PackGrowth : Component
{
    /// <summary>The size that is added to the size in which it was built, as parts of that.</summary>
    private const float First = -0.1f;
    private const float PerLevel = 0.06f;
    private const float Most = 0.62f;

    private const float GrowSeconds = 0.6f;

    private Animator _animator = null!;
    private Backpack _backpack = null!;
    private float _growth;
    private Tween _growing;

    private float Wanted => Math.Min(First + PerLevel * (_backpack.UpgradeHolder.Level - 1), Most);

    protected override void OnCreate()
    {
        _animator = Need<Animator>();
        _backpack = Need<Backpack>();
    }

    protected override void OnEnable()
    {
        _growth = Wanted;
        _backpack.UpgradeHolder.LevelChanged += Grow;
        _animator.Posing += Show;
    }

    protected override void OnDisable()
    {
        _growing.Kill();
        _backpack.UpgradeHolder.LevelChanged -= Grow;
        _animator.Posing -= Show;
    }

    private void Grow()
    {
        _growing.Kill();
        _growing = Tween
            .Value(_growth, Wanted, GrowSeconds, growth => _growth = growth)
            .SetEase(Ease.OutBack)
            .EndWith(GameObject);
    }

    private void Show(Pose pose) => pose.Growth[(int)J.Pack] = _growth;
}
