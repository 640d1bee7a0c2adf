namespace Torvik.Shop;

/// <summary>Belongs to a scene where boosts don't count: as long as it is there, their time stands still.</summary>
public sealed class BoostsRest : Component
{
    private readonly RestingBoosts _resting = new();

    protected override void OnCreate() => DataSaveManager.Instance.InEarnest(_resting.Hold);

    protected override void OnDestroy() => DataSaveManager.Instance.InEarnest(_resting.Hold);
}
