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

    /// <summary>
    /// The pool of objects with an <see cref="InventoryCollectedCardView"/>, which go back by themselves.
    /// </summary>
    public required PoolData CardViewPool { get; init; }

    /// <summary>The width of a card with the gap to the next one.</summary>
    public required float CardWidth { get; init; }

    /// <summary>Says how many cards still wait for a place.</summary>
    public required Label QueueText { get; init; }

    public float SecondsBetweenCards { get; set; } = .3f;

    /// <summary>Raised for each card that is shown.</summary>
    public Signal OnShown { get; } = [];

    /// <summary>True if cards lie on the screen, or are about to.</summary>
    public bool IsDealing => _queue.Count > 0 || GetInChildren<InventoryCollectedCardView>() is not null;

    /// <summary>True if there is room for another card. A chest may bring more than fit beside the player.</summary>
    private bool HasRoom =>
        Rect.Width < CardWidth / 2
        || GetInParents<BesideBelt>() is not { } place
        || Rect.Width + CardWidth <= place.Rect.Width;

    /// <summary>Gives the player cards at once, and shows them when there is time.</summary>
    public static void Collect(InventoryItem item, int cards) => Show(Take(item, cards));

    /// <summary>Gives the player cards that other code shows later.</summary>
    public static CollectedCard Take(InventoryItem item, int cards)
    {
        var isNew = !item.Upgrades.HasItem;
        item.Upgrades.AddCard(cards);
        return new CollectedCard(item, cards, isNew);
    }

    public static void Show(CollectedCard card) => Instance?._queue.Enqueue(card);

    // The target is the picture on the button that opens the equipment.
    protected override void OnStart() =>
        _home = Game.Current.Scenes.Find<OpenInventoryButton>(inactive: true)?.GameObject.FirstOrDefault();

    protected override void OnFrame()
    {
        // While the player is shown something else, cards would lie across it, or under it.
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

        // The player may have merged or ground the card while it waited.
        if (!card.Item.Upgrades.HasItem)
            return;

        _secondsToNext = SecondsBetweenCards;
        Pools.Get<InventoryCollectedCardView>(CardViewPool, GameObject).Set(card, _home.OrNull());
        OnShown.Raise();
    }
}

/// <param name="IsNew">True for the first card, by which the player owns the item.</param>
public readonly record struct CollectedCard(InventoryItem Item, int Count, bool IsNew);
