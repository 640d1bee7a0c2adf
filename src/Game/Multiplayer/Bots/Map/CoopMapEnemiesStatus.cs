using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>What all bots know of the enemies on the map, wherever they are.</summary>
public sealed class CoopMapEnemiesStatus : MapHelper<CoopMapEnemiesStatus>
{
    public required TriggerDetector NearNexusEnemyDetector { get; init; }
    public TriggerDetector? SecondRocksEnemyDetector { get; init; }
    public TriggerDetector? ThirdRocksEnemyDetector { get; init; }

    /// <summary>The guard of the second group of rocks; it registers itself.</summary>
    [Runtime]
    public IHealth? SecondStageMiniboss { get; set; }

    [Runtime]
    public IHealth? ThirdStageMiniboss { get; set; }

    /// <summary>The enemies that shoot, as long as they have a target.</summary>
    public List<Transform> RangedEnemies { get; } = [];

    public bool IsEnemyNearNexus => NearNexusEnemyDetector.IsAnyDetected;
    public bool IsSecondRocksSafeToMine => SecondRocksEnemyDetector is not { IsAnyDetected: true };
    public bool IsThirdRocksSafeToMine => ThirdRocksEnemyDetector is not { IsAnyDetected: true };
    public bool IsSecondStageMinibossAlive => SecondStageMiniboss is { IsDead: false };
    public bool IsThirdStageMinibossAlive => ThirdStageMiniboss is { IsDead: false };

    public void SetSecondStageMiniboss(IHealth health) => SecondStageMiniboss = health;

    public void SetThirdStageMiniboss(IHealth health) => ThirdStageMiniboss = health;

    public void AddToRangedList(Transform enemy) => RangedEnemies.Add(enemy);

    public void RemoveFromRangedList(Transform enemy) => RangedEnemies.Remove(enemy);
}
