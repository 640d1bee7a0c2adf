using Torvik.Items;

namespace Torvik.Hero.Presence;

/// <summary>Lets the pack hop on the player's back when ore lands in it, or when a blow of his hits.</summary>
public sealed class PackHop : Component
{
    /// <summary>Degrees a second for each piece of ore, and the most for several at once.</summary>
    private const float Kick = 110;
    private const float HardestKick = 300;
    private const float Stiffness = 420;
    private const float Damping = 15;
    private const float LongestStep = 1 / 60f;

    private Animator _animator = null!;
    private Backpack _backpack = null!;
    private int _count;
    private float _angle;
    private float _speed;

    public void Hop() => _speed = Math.Min(_speed + Kick, HardestKick);

    protected override void OnCreate()
    {
        _animator = Need<Animator>();
        _backpack = Need<Backpack>();
    }

    protected override void OnEnable()
    {
        _count = _backpack.Count;
        _backpack.OnCountChanged += Follow;
        _animator.Posing += Lean;
    }

    protected override void OnDisable()
    {
        _backpack.OnCountChanged -= Follow;
        _animator.Posing -= Lean;
    }

    protected override void OnFrame()
    {
        // In a single long step a spring would fly apart.
        for (var rest = Time.Delta; rest > 0; rest -= LongestStep)
            Swing(Math.Min(rest, LongestStep));
    }

    private void Swing(float seconds)
    {
        _speed -= (_angle * Stiffness + _speed * Damping) * seconds;
        _angle += _speed * seconds;
    }

    private void Follow(int count)
    {
        if (count > _count)
            Hop();
        _count = count;
    }

    private void Lean(Pose pose) => pose[J.Pack].X += _angle;
}
