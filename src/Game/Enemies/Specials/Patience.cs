using Torvik.Combat;

namespace Torvik.Enemies.Specials;

/// <summary>
/// What has annoyed an enemy lately: blows that follow too quickly, and players who cling to it. Attacks can be the
/// answer: see <see cref="SpecialAttack.WhenHurt"/> and <see cref="SpecialAttack.WhenCrowded"/>.
/// </summary>
public sealed class Patience : Component
{
    /// <summary>The part of its health that it forgives in a second.</summary>
    private const float Forgiven = .012f;

    /// <summary>How many times faster it forgets players who were near than it gets tired of them.</summary>
    private const float Relief = 2;

    private Enemy _self = null!;

    /// <summary>World units over the ground. A player who is nearer crowds it.</summary>
    public float Room { get; init; } = 5.5f;

    /// <summary>The part of its health that it has lost lately.</summary>
    [Runtime]
    public float Lost { get; set; }

    /// <summary>Seconds for which a player has been near.</summary>
    [Runtime]
    public float Crowded { get; set; }

    protected override void OnCreate() => _self = Need<Enemy>();

    protected override void OnEnable()
    {
        (Lost, Crowded) = (0, 0);
        _self.Health.HitEvent += Suffer;
    }

    protected override void OnDisable() => _self.Health.HitEvent -= Suffer;

    protected override void OnFrame()
    {
        Lost = MathF.Max(0, Lost - Forgiven * Time.Delta);
        Crowded = _self.Distance < Room ? Crowded + Time.Delta : MathF.Max(0, Crowded - Relief * Time.Delta);
    }

    private void Suffer(HitResult hit) => Lost += (float)hit.DamageDealt / _self.Health.MaxValue;
}
