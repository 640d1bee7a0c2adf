namespace Torvik.Multiplayer;

/// <summary>Walks somewhere, and notices when it doesn't get on.</summary>
public abstract class WalkingNode : BotActionNode
{
    private const float LeastWay = .6f;
    private const float SecondsWithoutWay = 1.2f;
    private const int Patience = 3;
    private const float Detour = 2.5f;
    private const float DetourSeconds = .6f;

    private Vector3 _seenAt;
    private double _seen;
    private double _detourUntil;
    private int _lost;

    /// <summary>It has tried to get round whatever it is, several times.</summary>
    protected bool HasGivenUp => _lost > Patience;

    protected override void OnStart()
    {
        base.OnStart();
        (_lost, _detourUntil) = (0, 0);
        LookBack();
    }

    /// <summary>To be called in each frame in which it wants to get there.</summary>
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

    /// <summary>It stands here because it wants to.</summary>
    protected void StandStill()
    {
        LookBack();
        if (Movement.TargetPosition != Transform.Position && Movement.IsMoving)
            Movement.Stop();
    }

    private void LookBack() => (_seenAt, _seen) = (Transform.Position, Time.Now);
}
