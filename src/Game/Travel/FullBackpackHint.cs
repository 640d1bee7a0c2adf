using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Places;

namespace Torvik.Travel;

/// <summary>Says that the backpack is full and the town far, the first few times.</summary>
public sealed class FullBackpackHint : Component
{
    private const int TimesToShow = 6;

    private readonly IDataProperty<int> _timesLeft = DataSaveManager.Instance.GetProperty("full_bp_hint", TimesToShow);
    private Backpack? _backpack;

    /// <summary>What is shown: an object below this one.</summary>
    public required GameObject Hint { get; set; }

    public void Refresh()
    {
        var isDue = CaveTrigger.IsPlayerInCave && Beginning.IsOver && _backpack is { CanPickupMore: false };
        // A hint that is up has used its turn already: the last one stays as long as the others.
        if (isDue && !Hint.Active && _timesLeft.Value > 0)
        {
            Hint.Active = true;
            _timesLeft.Value--;
        }
        else if (!isDue)
            Hint.Active = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hint.Active = false;
        PlayerFacade.Follow(this, Watch, Unwatch);
        CaveTrigger.PlayerLocationChanged += Refresh;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CaveTrigger.PlayerLocationChanged -= Refresh;
    }

    private void Watch(PlayerFacade player)
    {
        _backpack = player.GetInChildren<Backpack>(inactive: true)!;
        _backpack.OnCountChanged += Refresh;
        Refresh();
    }

    private void Unwatch(PlayerFacade player)
    {
        _backpack?.OnCountChanged -= Refresh;
        _backpack = null;
    }

    private void Refresh(int count) => Refresh();
}
