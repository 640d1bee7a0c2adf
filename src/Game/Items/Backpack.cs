using Orlith.TesterGUI;
using Torvik.Economy;
using Torvik.Quests;

namespace Torvik.Items;

/// <summary>
/// The ore on the player's back. It holds every piece, but draws only each eighth as a pile of a few layers.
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

    /// <summary>Between drawn pieces.</summary>
    public Vector3 Spacing { get; set; } = new(0.075f);
    public Vector3 OreScale { get; set; } = new(0.3f);

    /// <summary>What it holds without a bag of the player's own and without upgrades.</summary>
    public int InitSize { get; set; } = 400;

    /// <summary>The bought size.</summary>
    public required UpgradeNode Node { get; set; }

    /// <summary>On the player's back; the carried pieces are its children.</summary>
    public required GameObject ItemsHolder { get; set; }

    /// <summary>With the number carried.</summary>
    public event Action<int>? OnCountChanged;

    /// <summary>A piece arrived, and there is room for more.</summary>
    public event Action<IOrePiece>? ResourceCollected;

    /// <summary>The capacity is another one.</summary>
    public event Action? SizeChanged;

    public PlayerUpgradeNodeHolder UpgradeHolder => field ??= new PlayerUpgradeNodeHolder(Node);

    /// <summary>Off in places where everything may be taken along.</summary>
    [Runtime]
    public bool IsSizeLimited { get; private set; } = true;

    /// <summary>What the bag that the player wears adds to the capacity.</summary>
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

    /// <summary>What flies to it, or is about to, has its place already.</summary>
    public bool CanPickupMore => !IsSizeLimited || Count + _flying.Count + _waiting.Count < Size;

    /// <summary>A full one still takes in the piece that arrives next.</summary>
    public bool IsOverTheLimit => IsSizeLimited && Count > Size;

    /// <summary>Negative when it holds more than it should.</summary>
    public int LeftSpaceInBackpack => Size - Count;

    public bool IsEmpty => Count == 0;

    /// <summary>Pieces from this index on are never drawn.</summary>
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

    /// <summary>Takes back saved pieces: they lie in their places at once, and nobody is told of each.</summary>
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

    /// <summary>After a sale.</summary>
    public void Clear()
    {
        foreach (var piece in _items)
            piece.Dispose();
        _items.Clear();
        _nextIndex = 0;
        InvokeCountChanged();
    }

    /// <summary>What everything sells for.</summary>
    public int CalculateValue()
    {
        var value = 0L;
        foreach (var piece in _items)
            value += piece.Price;
        return (int)Math.Min(int.MaxValue, value);
    }

    /// <summary>The content by kind and price, in the order in which they came.</summary>
    /// <param name="into">Is added to.</param>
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

    /// <summary>All pieces roll about, though the backpack still counts them.</summary>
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

/// <summary>Pieces of one kind and price.</summary>
/// <param name="Piece">One of them, for the icon and the price.</param>
public readonly record struct OreSum(IOrePiece Piece, int Count)
{
    public int Price => (int)Math.Min(int.MaxValue, (long)Piece.Price * Count);
}
