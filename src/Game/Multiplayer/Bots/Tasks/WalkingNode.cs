using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Walks somewhere, and notices when it doesn't get on.</summary>
public abstract class WalkingNode : BotActionNode
{
    private const float LeastWay = .6f;
    private const float SecondsWithoutWay = 1.2f;
    private const int Patience = 3;
    private const float Detour = 2.5f;
    private const float DetourSeconds = .6f;

    /// <summary>World units that diggers leave between each other.</summary>
    private const float Room = 1.3f;

    private Vector3 _seenAt;
    private double _seen;
    private double _detourUntil;
    private int _lost;

    /// <summary>True if it has tried several times to get round an obstacle.</summary>
    protected bool HasGivenUp => _lost > Patience;

    protected override void OnStart()
    {
        base.OnStart();
        (_lost, _detourUntil) = (0, 0);
        LookBack();
    }

    /// <summary>Walks towards a place. Call it in each frame in which the bot wants to get there.</summary>
    protected void GoTo(Vector3 place)
    {
        if (Time.Now < _detourUntil)
            return;
        if (Vectors.FlatDistance(_seenAt, Transform.Position) > LeastWay)
            LookBack();
        else if (Time.Now - _seen > SecondsWithoutWay)
        {
            _lost++;
            if (HasGivenUp)
                Bot.LoseWay();
            LookBack();
            _detourUntil = Time.Now + DetourSeconds;
            Movement.SetDestination(Transform.Position + Dice.InCircle.Normalized() * Detour);
            return;
        }
        Movement.SetDestination(place);
    }

    /// <summary>Stands still on purpose, unless somebody else stands in the same place.</summary>
    protected void StandStill()
    {
        LookBack();
        if (FindRoom() is { } aside)
        {
            Movement.SetDestination(aside);
            return;
        }
        if (Movement.TargetPosition != Transform.Position && Movement.IsMoving)
            Movement.Stop();
    }

    private Vector3? FindRoom()
    {
        foreach (var other in PlayerFacade.All)
        {
            var way = (Transform.Position - other.Transform.Position).Flat();
            if (other.GameObject == GameObject || other.Health.IsDead || way.Length() >= Room)
                continue;
            return Transform.Position + (way == default ? Transform.Forward : way.Normalized()) * Room;
        }
        return null;
    }

    private void LookBack() => (_seenAt, _seen) = (Transform.Position, Time.Now);
}
