using Torvik.Equipment;
using Torvik.Items;
using Torvik.Skills;

namespace Torvik.Hud;

/// <summary>Deals the cards that the player has just got onto the screen, one after the other.</summary>
public sealed class InventoryCollectedView : MonoSingleton<InventoryCollectedView>
{
    private readonly Queue<CollectedCard> _queue = [];
    private float _secondsToNext;
    private GameObject? _home;

    /// <summary>Of objects with an <see cref="InventoryCollectedCardView"/>, which go back by themselves.</summary>
    public required PoolData CardViewPool { get; init; }

    /// <summary>With the gap to the next one.</summary>
    public required float CardWidth { get; init; }

    /// <summary>Says how many cards still wait for a place.</summary>
    public required Label QueueText { get; init; }

    public float SecondsBetweenCards { get; set; } = .3f;

    /// <summary>For each card that is shown.</summary>
    public Signal OnShown { get; } = [];

    /// <summary>Whether cards lie on the screen or are about to.</summary>
    public bool IsDealing => _queue.Count > 0 || GetInChildren<InventoryCollectedCardView>() is not null;

    /// <summary>A chest may bring more than lie beside the digger.</summary>
    private bool HasRoom =>
        Rect.Width < CardWidth / 2
        || GetInParents<BesideBelt>() is not { } place
        || Rect.Width + CardWidth <= place.Rect.Width;

    /// <summary>The cards are the player's at once, whatever is seen of them.</summary>
    public static void Collect(InventoryItem item, int cards) => Show(Take(item, cards));

    /// <summary>Gives cards that are shown later.</summary>
    public static CollectedCard Take(InventoryItem item, int cards)
    {
        var isNew = !item.Upgrades.HasItem;
        item.Upgrades.AddCard(cards);
        return new CollectedCard(item, cards, isNew);
    }

    public static void Show(CollectedCard card) => Instance?._queue.Enqueue(card);

    // The picture on the button that opens the equipment.
    protected override void OnStart() =>
        _home = Game.Current.Scenes.Find<OpenInventoryButton>(inactive: true)?.GameObject.FirstOrDefault();

    protected override void OnFrame()
    {
        // Where the player is shown something else, they would lie across it, or under it.
        if (Attention.IsOn(Sight.Film | Sight.Talk | Sight.Winnings))
        {
            QueueText.Text = "";
            return;
        }

        _secondsToNext -= Time.Delta;
        var hasRoom = HasRoom;
        QueueText.Text = hasRoom || _queue.Count == 0 ? "" : $"+{_queue.Count}\u2009<sprite name=card>";
        if (_secondsToNext > 0 || !hasRoom || !_queue.TryDequeue(out var card))
            return;

        // Merged or milled while it waited.
        if (!card.Item.Upgrades.HasItem)
            return;

        _secondsToNext = SecondsBetweenCards;
        Pools.Get<InventoryCollectedCardView>(CardViewPool, GameObject).Set(card, _home.OrNull());
        OnShown.Raise();
    }
}

/// <param name="IsNew">The first card, by which the player owns the item.</param>
public readonly record struct CollectedCard(InventoryItem Item, int Count, bool IsNew);
