using Torvik.States;

namespace Torvik.Town;

/// <summary>Gives experience for every sale, once the first lessons are over. It belongs below the shop.</summary>
public sealed class ShopExpDropper : Component
{
    private ShopController _shopController = null!;
    private ExpDropper _expDropper = null!;

    protected override void OnCreate()
    {
        _shopController = GetInParents<ShopController>(inactive: true)!;
        _expDropper = Need<ExpDropper>();
    }

    protected override void OnEnable() => _shopController.StartedSelling += OnStartedSelling;

    protected override void OnDisable() => _shopController.StartedSelling -= OnStartedSelling;

    private void OnStartedSelling(ShopTransactionInfo info)
    {
        if (Beginning.IsOver)
            _expDropper.CallDrop(info.AddAmount);
    }
}
