using Torvik.Hero;
using Torvik.Levels;

namespace Torvik.Town;

/// <summary>Throws experience about as orbs: the more levels it is worth, the more of them.</summary>
public sealed class ExpDropper : Component
{
    private const float Spread = 2.5f;
    private const float LongestDelay = .5f;

    /// <summary>Whoever is farther off has left it lying, and it comes after him.</summary>
    private const float Far = 9;

    private readonly List<PassExpOrb> _dropped = [];

    /// <summary>Thrown and not the player's yet. What is left of it when the program ends comes at the next start.</summary>
    private readonly IDataProperty<int> _underWay = DataSaveManager.Instance.GetProperty("experience_under_way", 0);

    public required PoolData ExpOrbPool { get; set; }
    public required LevelNode LevelNode { get; set; }

    /// <summary>Where they appear.</summary>
    public required Transform StartPoint { get; set; }

    /// <summary>About where they land.</summary>
    public required Transform TargetPoint { get; set; }

    /// <summary>How many orbs, by the levels that they are worth.</summary>
    public Curve DropCountCurve { get; set; } = Curve.Linear((0, 1), (1, 10));

    public void CallDrop(int expAmount)
    {
        if (expAmount > 0)
            Drop((int)DropCountCurve.At(LevelNode.HowManyLevelsWillGet(expAmount)), expAmount);
    }

    /// <summary>At least one: no experience is lost.</summary>
    public void Drop(int amount, int expAmount)
    {
        _underWay.Value += expAmount;
        amount = Math.Clamp(amount, 1, Math.Max(1, expAmount));
        for (var index = 0; index < amount; index++)
        {
            // What can't be shared evenly is spread over the first.
            var share = expAmount / amount + (index < expAmount % amount ? 1 : 0);
            var orb = Pools.Get<PassExpOrb>(ExpOrbPool, at: StartPoint.Position);
            _dropped.Add(orb);
            var target =
                TargetPoint.Position + new Vector3(Dice.Range(-Spread, Spread), 0, Dice.Range(-Spread, Spread));
            orb.Set(StartPoint.Position, target, share, Dice.Range(0, LongestDelay), OnCollected);
        }
    }

    public void CollectAll()
    {
        foreach (var orb in _dropped)
            orb.CollectByPlayer();
    }

    protected override void OnStart()
    {
        if (_underWay.Value > 0)
            Give(_underWay.Value);
    }

    protected override void OnFrame()
    {
        if (_dropped.Count > 0 && !IsPlayerNear())
            CollectAll();
    }

    private bool IsPlayerNear() =>
        PlayerFacade.Instance is { } player
        && Vectors.FlatDistance(player.Transform.Position, TargetPoint.Position) < Far;

    private void OnCollected(PassExpOrb orb)
    {
        _dropped.Remove(orb);
        Give(orb.ExpAmount);
        Pools.TryReturn(ExpOrbPool, orb);
    }

    private void Give(int expAmount) =>
        DataSaveManager.Instance.Together(
            () =>
            {
                _underWay.Value -= expAmount;
                if (MainLevelLabelContainer.Instance is { } label)
                    label.AddExp(expAmount);
                else
                    LevelNode.AddExp(expAmount);
            },
            waits: false
        );
}
