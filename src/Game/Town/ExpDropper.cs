using Torvik.Hero;
using Torvik.Levels;

namespace Torvik.Town;

/// <summary>Throws out experience as orbs: the more levels it is worth, the more orbs there are.</summary>
public sealed class ExpDropper : Component
{
    private const float Spread = 2.5f;
    private const float LongestDelay = .5f;

    /// <summary>World units. If the player is farther away, he has left an orb there, and it follows him.</summary>
    private const float Far = 9;

    private readonly List<PassExpOrb> _dropped = [];

    /// <summary>
    /// Experience that was thrown out but isn't the player's yet. If the program ends, he gets it at the next start.
    /// </summary>
    private readonly IDataProperty<int> _underWay = DataSaveManager.Instance.GetProperty("experience_under_way", 0);

    public required PoolData ExpOrbPool { get; set; }
    public required LevelNode LevelNode { get; set; }

    /// <summary>The place where orbs appear.</summary>
    public required Transform StartPoint { get; set; }

    /// <summary>The place near which they land.</summary>
    public required Transform TargetPoint { get; set; }

    /// <summary>The number of orbs, by the levels that they are worth.</summary>
    public Curve DropCountCurve { get; set; } = Curve.Linear((0, 1), (1, 10));

    public void CallDrop(int expAmount)
    {
        if (expAmount > 0)
            Drop((int)DropCountCurve.At(LevelNode.HowManyLevelsWillGet(expAmount)), expAmount);
    }

    /// <summary>Throws out at least one orb, so that no experience is lost.</summary>
    public void Drop(int amount, int expAmount)
    {
        _underWay.Value += expAmount;
        amount = Math.Clamp(amount, 1, Math.Max(1, expAmount));
        for (var index = 0; index < amount; index++)
        {
            // If the experience can't be divided evenly, the first orbs bring more.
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
