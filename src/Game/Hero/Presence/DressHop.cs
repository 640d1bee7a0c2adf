/*
 * Equipping an item restarts a short clock that runs in real time, and each time the animator
 * poses the body, that clock becomes a lift and a stretch.
 */
namespace Torvik.Hero.Presence;

/// <summary>Lets the player hop for joy when he puts something on.</summary>
public sealed class DressHop : Component
{
    private const float HopSeconds = .38f;
    private const float Height = .45f;
    private const float Stretch = .16f;

    private Animator _animator = null!;
    private PlayerInventory _inventory = null!;
    private float _passed = HopSeconds;

    protected override void OnCreate()
    {
        _animator = Need<Animator>();
        _inventory = Need<PlayerInventory>();
    }

    protected override void OnEnable()
    {
        _inventory.Controller.ItemEquipped += Hop;
        _animator.Posing += Rise;
    }

    protected override void OnDisable()
    {
        _inventory.Controller.ItemEquipped -= Hop;
        _animator.Posing -= Rise;
    }

    protected override void OnFrame() => _passed = Math.Min(_passed + Time.RealDelta, HopSeconds);

    public void Hop() => _passed = 0;

    private void Rise(Pose pose)
    {
        // Half a sine wave: at .19 s it is 1 and the lift the full .45. At HopSeconds it is about
        // 0, so a clock resting there leaves the pose alone.
        var height = MathF.Sin(_passed / HopSeconds * MathF.PI);
        pose.Pos.Y += height * Height;
        pose.Squash += height * Stretch;
    }
}
