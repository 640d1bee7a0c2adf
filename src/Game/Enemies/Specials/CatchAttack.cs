using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Grabs a player who stays where its mark is, holds him up for a while and throws him away. If he steps aside, the
/// hand stays empty.
/// </summary>
public sealed class CatchAttack : SpecialAttack
{
    /// <summary>The state in which a caught player dangles, and the one after it.</summary>
    private const string Caught = "Caught";
    private const string Free = "Touch Down";

    private bool _hasCrashed;

    public required AttackShape Shape { get; init; }

    /// <summary>
    /// The states of the animator in which it grabs and throws. It holds in the state after the grab.
    /// </summary>
    public required string Grab { get; init; }
    public required string Throw { get; init; }

    /// <summary>Seconds into these movements when it has somebody and when it lets go.</summary>
    public required float Lands { get; init; }
    public required float LetsGo { get; init; }

    /// <summary>Where the feet of the caught player are.</summary>
    public required Transform Grip { get; init; }

    public float Warning { get; init; } = 1;
    public float HoldSeconds { get; init; } = 1.2f;

    /// <summary>How far it throws, in world units; walls end the flight earlier.</summary>
    public float Distance { get; init; } = 11;

    /// <summary>The damage of hitting such a wall, as a part of the hit.</summary>
    public float Crash { get; init; }

    /// <summary>Seconds in which it wonders where everybody is, after an empty grab.</summary>
    public float Rest { get; init; } = 1.6f;

    public Signal OnCaught { get; } = [];

    /// <summary>Raised when the player is back on the floor, on his back.</summary>
    public Signal OnLanded { get; } = [];

    protected override bool IsHold => true;

    protected override IEnumerator<Wait> Perform()
    {
        var field = Mark(Shape);
        yield return WindUp(Grab, Lands, Warning, field);
        var player = field.Covers(Target.Position) ? Target.GameObject.Get<PlayerFacade>() : null;
        field.Hide();
        if (player is { IsStunned: false, Health.IsDead: false })
            yield return Wait.For(Carry(player));
        else
            yield return Wait.Seconds(Rest);
    }

    private IEnumerator<Wait> Carry(PlayerFacade player)
    {
        var hold = Hold(player);
        player.Movement.Enabled = false;
        player.Animator.PlayCustomAnimation(Caught);
        OnCaught.Raise();
        try
        {
            yield return Wait.For(Dangle(player.Transform, HoldSeconds));
            Self.Animator.Play(Throw, fade: .1f);
            yield return Wait.For(Dangle(player.Transform, LetsGo));
            yield return Wait.For(Fling(player.Transform));
        }
        finally
        {
            player.Movement.Enabled = true;
            // A player who has fainted in its hand stays down.
            if (!player.Health.IsDead)
                player.Animator.PlayCustomAnimation(Free);
            hold.Dispose();
        }
        var hit = Hit;
        player.GameObject.Hit(_hasCrashed ? hit with { Amount = (int)(hit.Amount * (1 + Crash)) } : hit);
        if (Effect is not null)
            player.GameObject.Get<LegacyHealth>()?.AddEffect(Effect, hit);
        OnLanded.Raise();
    }

    private IEnumerator<Wait> Dangle(Transform player, float seconds)
    {
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            player.Position = Grip.Position;
            player.Rotation = Grip.Rotation;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Fling(Transform player)
    {
        const float Seconds = .55f;
        const float Height = 2.4f;
        const float Scrape = 1.5f;

        var start = player.Position;
        Game.Current.Navigation.Walk(
            Transform.Position,
            Transform.Position + Transform.Forward * Distance,
            out var end
        );
        _hasCrashed = Vectors.FlatDistance(Transform.Position, end) < Distance - Scrape;
        for (var part = 0f; part < 1; part += Time.Delta / Seconds)
        {
            var arc = new Vector3(0, part * (1 - part) * 4 * Height, 0);
            player.Position = Vector3.Lerp(start, end, part) + arc;
            yield return Wait.Frame;
        }
        player.Position = end;
    }
}
