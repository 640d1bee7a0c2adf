using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Hud;
using Torvik.Items;
using Torvik.StandingStill;

namespace Torvik.Town;

/// <summary>
/// A machine that fills with gems by itself, and gives them to a player who stands in front of it when it is full.
/// </summary>
public sealed class GumMachine : Component
{
    private const float SecondsBetweenLooks = 2;

    public required GemDispenser Glass { get; init; }

    /// <summary>Not met while it fills.</summary>
    public required TimedCondition IsFull { get; init; }

    /// <summary>Met once the machine has been repaired.</summary>
    public required Condition Works { get; init; }

    /// <summary>The place in front of the machine, which is only there while the player can get something.</summary>
    public required UiTrigger Place { get; init; }

    public required CurrencyNode Gems { get; init; }

    /// <summary>The cards that it gives. They are rarer the further the player has come.</summary>
    public required Func<InventoryItemCardSet> Cards { get; init; }

    public int GemsCount { get; init; } = 5;
    public int CardsCount { get; init; } = 3;

    public Signal OnEmptied { get; } = [];

    protected override void OnEnable()
    {
        Works.ValueChanged += Refresh;
        Place.OnSelected.Add(Empty);
        Refresh();
        Every(SecondsBetweenLooks, Refresh);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        Works.ValueChanged -= Refresh;
        Place.OnSelected.Remove(Empty);
    }

    private void Refresh()
    {
        var share = IsFull.IsMet ? 1 : 1 - (float)(IsFull.Remaining.TotalSeconds / IsFull.TimeToRestore);
        Glass.FillRaw(Works.IsMet ? share : 0);
        Place.GameObject.Active = Works.IsMet && IsFull.IsMet;
    }

    private void Empty()
    {
        if (!IsFull.IsMet)
            return;

        DataSaveManager.Instance.Together(() =>
        {
            IsFull.Use();
            Gems.AddWithAnimation(GemsCount, Glass.Transform.Position);
            Analytics.Economy.CurrencyAccrual(Gems.Id, GemsCount, "free");
            for (var i = 0; i < CardsCount; i++)
                if (Cards().GetPityBasedCard() is { } item)
                    InventoryCollectedView.Collect(item, 1);
        });
        OnEmptied.Raise();
        Glass.Fill(0);
        Place.GameObject.Active = false;
    }
}
