namespace Torvik.Shop;

/// <summary>Belongs to a place where boosts don't count: as long as it is there, their time stands still.</summary>
public sealed class BoostsRest : Component
{
    private (BoostOffer Boost, TimeSpan Left)[] _resting = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        DataSaveManager.Instance.InEarnest(() =>
            _resting = [
                .. ShopShelves
                    .Instance.Boosts.Where(static boost => boost.IsActive)
                    .Select(static boost => (boost, boost.TimeLeft)),
            ]
        );
    }

    protected override void OnDestroy()
    {
        DataSaveManager.Instance.InEarnest(() =>
        {
            foreach (var (boost, left) in _resting)
                boost.TimeLeft = left;
        });
        base.OnDestroy();
    }
}
