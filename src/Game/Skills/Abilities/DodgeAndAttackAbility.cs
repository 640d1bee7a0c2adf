namespace Torvik.Skills;

/// <summary>
/// Pulls the player straight ahead through rocks and enemies, until the way ends or something stops him.
/// </summary>
public sealed class DodgeAndAttackAbility : Ability
{
    private const float Speed = 21;
    private const float Reach = 1.9f;
    private const float Ahead = 1.3f;
    private const float Push = 9;

    /// <summary>Seconds without getting ahead after which it ends.</summary>
    private const float Patience = .12f;

    private float _left;
    private float _held;

    /// <summary>The object in front of the player while it lasts.</summary>
    public required GameObject Body { get; init; }

    public Signal OnEnd { get; } = [];

    /// <summary>Finds the place where the player comes out.</summary>
    public static SkillArea FindArea(SkillCast cast) => new(cast.FindPlaceAhead(cast.Level.AbilityRange), Reach);

    protected override void OnCast()
    {
        (_left, _held) = (Cast.Level.AbilityRange, 0);
        Body.Active = true;
        Cast.ShakeCamera(1.5f, .3f);
        if (Cast.IsForShow)
            return;

        Cast.Player.EffectsHandler.TryAddEffect(Cast.Level.OwnEffect);
        Cast.Player.Control.Lock(this);
        Cast.Player.Movement.Warped += End;
    }

    protected override void OnDisable()
    {
        if (Body.Active)
            End();
    }

    protected override void OnFrame()
    {
        if (!Body.Active)
            return;

        var player = Cast.Player;
        var before = player.Transform.Position;
        var tip = before + Transform.Forward * Ahead + Vector3.UnitY;
        Cast.StrikeRocks(tip, Reach);
        Cast.StrikeEnemies(tip, Reach, power: 1, Push);

        var step = Math.Min(Speed * Time.Delta, _left);
        // Another player is moved by his own game.
        if (!Cast.IsForShow)
            player.CharacterController.Move(Transform.Forward * step);
        var way = Vectors.FlatDistance(before, player.Transform.Position);
        _left -= step;
        _held = way < step / 4 && !Cast.IsForShow ? _held + Time.Delta : 0;
        Transform.Position = player.Transform.Position;
        if (_left <= 0 || _held > Patience || player.Health.IsDead)
            End();
    }

    private void End()
    {
        Body.Active = false;
        Cast.Player.Movement.Warped -= End;
        Cast.Player.Control.Unlock(this);
        OnEnd.Raise();
    }
}
