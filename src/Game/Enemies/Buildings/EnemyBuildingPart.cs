namespace Torvik.Enemies.Buildings;

/// <summary>
/// A piece of an enemies' building that flies off when the building suffers. It doesn't move until then.
/// </summary>
public sealed class EnemyBuildingPart : Component
{
    private const float Impulse = 10;
    private const float SecondsToVanish = 1.5f;

    [Runtime]
    public Rigidbody Rigidbody { get; private set; } = null!;

    public void Break()
    {
        if (!Rigidbody.Kinematic)
            return;

        Rigidbody.Kinematic = false;
        var way = Dice.Direction;
        Rigidbody.Impulse((way with { Y = MathF.Abs(way.Y) }) * Impulse * Rigidbody.Mass);
        Rigidbody.TorqueImpulse(Dice.Direction * Rigidbody.Mass);
        Later(SecondsToVanish, TurnOff);
    }

    /// <summary>Puts the part back, once its body is back in place.</summary>
    public void Restore()
    {
        CancelCalls();
        GameObject.Active = true;
    }

    protected override void OnCreate() => Rigidbody = Need<Rigidbody>();

    private void TurnOff() => GameObject.Active = false;
}
