using Orlith.TesterGUI;
using Torvik.Economy;
using Torvik.Quests;

namespace Torvik.Items;

/// <summary>
/// The ore on the player's back. It contains every piece, but shows only every eighth, in a pile of a few layers.
/// </summary>
public sealed class Backpack : Component, IResourceFlyingTarget
{
    private const int PiecesPerDrawn = 8;

    private readonly List<IOrePiece> _items = [];
    private readonly List<IOrePiece> _waiting = [];
    private readonly List<IOrePiece> _flying = new(256);
    private int _nextIndex;
    private int _itemSize;

    public int Rows { get; set; } = 3;
    public int Columns { get; set; } = 3;
    public int MaxHeight { get; set; } = 15;

    /// <summary>The distance between pieces that are shown.</summary>
    public Vector3 Spacing { get; set; } = new(0.075f);
    public Vector3 OreScale { get; set; } = new(0.3f);

    /// <summary>Its capacity without a bag and without upgrades.</summary>
    public int InitSize { get; set; } = 400;

    /// <summary>The upgrade that adds to its capacity.</summary>
    public required UpgradeNode Node { get; set; }

    /// <summary>The object on the player's back whose children are the carried pieces.</summary>
    public required GameObject ItemsHolder { get; set; }

    /// <summary>Raised with the number of carried pieces.</summary>
    public event Action<int>? OnCountChanged;

    /// <summary>Raised when a piece has arrived, and there is room for more.</summary>
    public event Action<IOrePiece>? ResourceCollected;

    /// <summary>Raised when the capacity has changed.</summary>
    public event Action? SizeChanged;

    public PlayerUpgradeNodeHolder UpgradeHolder => field ??= new PlayerUpgradeNodeHolder(Node);

    /// <summary>False in places where the player may take everything.</summary>
    [Runtime]
    public bool IsSizeLimited { get; private set; } = true;

    /// <summary>The capacity that the player's bag adds.</summary>
    [Runtime]
    [DisableEdit]
    public int ItemSize
    {
        get => _itemSize;
        set
        {
            _itemSize = value;
            SizeChanged?.Invoke();
        }
    }

    public IReadOnlyList<IOrePiece> Items => _items;

    public int Count => _items.Count;

    /// <summary>The capacity.</summary>
    public int Size => (int)Math.Min(int.MaxValue, (long)ItemSize + InitSize + (long)UpgradeHolder.Value);

    public float PercentOfCapacity => Size > 0 ? (float)Count / Size : 1;

    /// <summary>
    /// True if there is room for another piece. Pieces that fly to the backpack, or are about to, already have their
    /// places.
    /// </summary>
    public bool CanPickupMore => !IsSizeLimited || Count + _flying.Count + _waiting.Count < Size;

    /// <summary>
    /// True if no further piece is taken in. A full backpack still takes the piece that arrives next.
    /// </summary>
    public bool IsOverTheLimit => IsSizeLimited && Count > Size;

    /// <summary>The free room; negative if it contains more than it should.</summary>
    public int LeftSpaceInBackpack => Size - Count;

    public bool IsEmpty => Count == 0;

    /// <summary>Pieces from this index on are never shown.</summary>
    public int MaxIndex => Rows * Columns * MaxHeight * PiecesPerDrawn;

    public Transform HolderPoint => ItemsHolder.Transform;

    public int TotalFlyingResources => _nextIndex;

    public Vector3 GetLocalPositionForItemByIndex(int index)
    {
        var place = index / PiecesPerDrawn;
        var cell = place % (Rows * Columns);
        var layer = place / (Rows * Columns) % MaxHeight;
        return Spacing * new Vector3(cell % Columns, layer, cell / Columns);
    }

    public void Enqueue(IOrePiece piece) => _waiting.Add(piece);

    public void Dequeue(IOrePiece piece) => _waiting.Remove(piece);

    public void OnFlySetup(IOrePiece piece)
    {
        _nextIndex++;
        _flying.Add(piece);
    }

    public void OnFlyCompleted(IOrePiece piece)
    {
        piece.IsShown = IsDrawn(piece.FlyIndex);
        _flying.Remove(piece);
        AddItemToInventory(piece);
        piece.Transform.SetParent(HolderPoint, keepWorld: true);
    }

    public void AddItemToInventory(IOrePiece piece)
    {
        _items.Add(piece);
        StatisticCounter.Instance?.CountOre(1);
        if (!IsSizeLimited || Count < Size)
        {
            StatisticCounter.Instance?.Report(CollectableTypes.ExtractOres);
            ResourceCollected?.Invoke(piece);
        }
        InvokeCountChanged();
    }

    public void RemoveSpecificOre(IOrePiece piece)
    {
        if (_items.Remove(piece))
            StatisticCounter.Instance?.CountOre(-1);
        else if (!_flying.Remove(piece))
            return;

        _nextIndex--;
        InvokeCountChanged();
    }

    /// <summary>Takes back saved pieces: they are in their places at once, without an event for each.</summary>
    public void Restore(IEnumerable<IOrePiece> pieces)
    {
        foreach (var piece in pieces)
        {
            piece.IsShown = IsDrawn(Count);
            piece.Transform.SetParent(HolderPoint, keepWorld: false);
            piece.Transform.LocalScale = OreScale;
            piece.Transform.LocalPosition = GetLocalPositionForItemByIndex(Count);
            _items.Add(piece);
        }
        _nextIndex = Count;
        InvokeCountChanged();
    }

    /// <summary>Empties the backpack after a sale.</summary>
    public void Clear()
    {
        foreach (var piece in _items)
            piece.Dispose();
        _items.Clear();
        _nextIndex = 0;
        InvokeCountChanged();
    }

    /// <summary>The price of everything in it.</summary>
    public int CalculateValue()
    {
        var value = 0L;
        foreach (var piece in _items)
            value += piece.Price;
        return (int)Math.Min(int.MaxValue, value);
    }

    /// <summary>Lists the content by kind and price, in the order in which it came.</summary>
    /// <param name="into">The list to which it is added.</param>
    public void GetInfo(List<OreSum> into)
    {
        foreach (var piece in _items)
        {
            var index = into.FindIndex(sum => sum.Piece.Kind == piece.Kind && sum.Piece.Price == piece.Price);
            if (index < 0)
                into.Add(new OreSum(piece, 1));
            else
                into[index] = into[index] with { Count = into[index].Count + 1 };
        }
    }

    public void ToggleSizeLimit(bool isLimited) => IsSizeLimited = isLimited;

    public async Job ToggleSizeLimitForSeconds(float seconds)
    {
        IsSizeLimited = false;
        await Seconds(seconds);
        IsSizeLimited = true;
    }

    /// <summary>Lets all pieces roll about. The backpack still counts them.</summary>
    public void DropEverything()
    {
        foreach (var piece in _items)
            piece.SetFree();
    }

    public void InvokeCountChanged() => OnCountChanged?.Invoke(Count);

    protected override void OnDestroy()
    {
        IOrePiece[] coming = [.. _waiting, .. _flying];
        _waiting.Clear();
        _flying.Clear();
        foreach (var piece in coming)
            piece.Stop();
        UpgradeHolder.Dispose();
    }

    private bool IsDrawn(int index) => index % PiecesPerDrawn == 0 && index < MaxIndex;
}

/// <summary>Several pieces of one kind and price.</summary>
/// <param name="Piece">One of them, for the icon and the price.</param>
public readonly record struct OreSum(IOrePiece Piece, int Count)
{
    public int Price => (int)Math.Min(int.MaxValue, (long)Piece.Price * Count);
}
