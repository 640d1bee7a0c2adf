namespace Torvik.Combat;

/// <summary>Lets pieces break off as a health falls, each at a value of its own. They lie about for a while.</summary>
public sealed class ThrowObjectBasedOnHealthAmount : Component
{
    /// <summary>
    /// Seconds in which a piece touches nothing, until it is clear of the object that it was a part of.
    /// </summary>
    private const float SecondsToCollide = .5f;
    private const float LeastSecondsToLie = 5;
    private const float MostSecondsToLie = 8;

    private readonly HashSet<PhysicsObject> _thrown = [];

    /// <param name="Rigidbody">The piece as it flies; it is inactive before.</param>
    /// <param name="MeshToDeactivate">The piece in its place on the object.</param>
    /// <param name="ValueActivator">The health below which it breaks off.</param>
    /// <param name="PuffParticle">Particles where the piece breaks off.</param>
    public sealed record PhysicsObject(
        Rigidbody Rigidbody,
        Collider Collider,
        GameObject MeshToDeactivate,
        int ValueActivator,
        GameObject? PuffParticle = null
    );

    public required IHealth Health { get; init; }
    public required IReadOnlyList<PhysicsObject> PhysicObjects { get; init; }

    /// <summary>The impulse with which a piece flies off, ahead of it.</summary>
    public float Force { get; init; } = 5;

    protected override void OnStart() => Health.ValueChanged += ThrowWhatIsDue;

    protected override void OnDestroy() => Health.ValueChanged -= ThrowWhatIsDue;

    private void ThrowWhatIsDue()
    {
        foreach (var piece in PhysicObjects)
        {
            if (piece.ValueActivator > Health.CurrentValue && _thrown.Add(piece))
                Throw(piece);
        }
    }

    private void Throw(PhysicsObject piece)
    {
        piece.MeshToDeactivate.Active = false;
        piece.Collider.Enabled = false;
        var body = piece.Rigidbody;
        body.GameObject.Active = true;
        body.Impulse(Vector3.Transform(new(GetAside(), GetAside(), Force), body.Transform.Rotation));
        Later(SecondsToCollide, () => piece.Collider.Enabled = true, real: true);
        Later(Dice.Range(LeastSecondsToLie, MostSecondsToLie), () => Remove(piece), real: true);
    }

    private float GetAside() => Dice.Range(-.5f, .5f) * Dice.Range(Force / 2, Force);

    private static void Remove(PhysicsObject piece)
    {
        piece.PuffParticle?.Active = true;
        piece.Rigidbody.GameObject.Active = false;
    }
}
