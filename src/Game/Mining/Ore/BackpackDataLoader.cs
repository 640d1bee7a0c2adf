/*
 * Turns the pieces in a backpack into counted entries of a save, and back again. At the start each
 * entry is expanded through the OreFactory into single pieces, which the backpack takes over in
 * one call; only then does the loader listen for changes of the count. Such changes are gathered
 * into one delayed save, while pause, quit and destruction write a pending change at once.
 * BackpackData does the grouping and rebuilds its whole list at each save.
 */
using Orlith;
using Torvik.Items;

namespace Torvik.Mining;

/// <summary>Saves the ore in the backpack between runs of the game. It is beside the backpack or above it.</summary>
public sealed class BackpackDataLoader : Component
{
    /// <summary>Seconds of progress that a player can lose at most when the program is killed.</summary>
    private const float SecondsUntilSave = 4;

    /// <summary>
    /// Entries whose ore name the factory does not find. Each save writes them back, so that ore
    /// unknown in this run is not lost.
    /// </summary>
    private readonly List<BackpackData.Item> _unknown = [];
    private Backpack _backpack = null!;
    private IDataProperty<BackpackData> _data = null!;
    private bool _isLoaded;
    private bool _isChanged;

    public string SaveDataKey { get; set; } = "player_backpack";

    /// <summary>Saves the present ore.</summary>
    public void Save()
    {
        // Before the saved ore is loaded, the backpack only looks empty.
        if (!_isLoaded)
            return;

        _isChanged = false;
        CancelCalls();
        _data.Value.OverrideData(_backpack.Items, _unknown);
        _data.Save();
    }

    protected override void OnCreate()
    {
        _backpack = GetInChildren<Backpack>(inactive: true)!;
        _data = DataSaveManager.Instance.GetProperty(SaveDataKey, new BackpackData());
        // A damaged save may have null in place of the list or an item.
        _data.Value.Items = _data.Value.Items?.FindAll(static item => item is not null) ?? [];
    }

    protected override void OnStart()
    {
        LoadOres();
        _backpack.OnCountChanged += SaveSoon;
    }

    protected override void OnPause(bool paused) => SaveChanges();

    protected override void OnQuit()
    {
        // Landing comes before saving, so that a change it makes to the backpack is still written.
        SpaceForDroppedRocks.Instance?.EndFlights();
        SaveChanges();
    }

    protected override void OnDestroy()
    {
        _backpack.OnCountChanged -= SaveSoon;
        SaveChanges();
    }

    private void LoadOres()
    {
        // Without a factory _isLoaded stays false, so Save does nothing and the stored ore is not
        // overwritten.
        if (Game.Current.Scenes.Find<OreFactory>() is not { } factory)
            return;

        var pieces = new List<IOrePiece>();
        foreach (var item in _data.Value.Items)
        {
            if (factory.GetSettingByName(item.OreName) is not { } ore)
            {
                GameLog.Current.Warning($"The backpack holds {item.Count} {item.OreName}, which nobody knows.");
                _unknown.Add(item);
                continue;
            }
            for (var count = 0; count < item.Count; count++)
            {
                var piece = factory.CreateBySetting(ore);
                // The piece keeps the price and level from the save, because CreateBySetting sets
                // neither.
                piece.Price = item.Price;
                piece.DifficultyOnPicked = item.DifficultyLevel;
                pieces.Add(piece);
            }
        }
        _backpack.Restore(pieces);
        _isLoaded = true;
    }

    private void SaveSoon(int count)
    {
        // Further changes do not restart the delay: with changes at 0, 1 and 3 seconds, one save
        // comes at 4.
        if (_isChanged)
            return;

        _isChanged = true;
        Later(SecondsUntilSave, Save, real: true);
    }

    private void SaveChanges()
    {
        if (_isChanged)
            Save();
    }
}

/// <summary>The saved ore of the backpack.</summary>
[FormerlyKnownAs("Torvik.Items.BackpackData")]
public sealed class BackpackData
{
    [SerializeToJsonAs("items")]
    public List<Item> Items { get; set; } = [];

    internal void OverrideData(IReadOnlyList<IOrePiece> pieces, List<Item> unknown)
    {
        Items.Clear();
        Items.AddRange(unknown);
        foreach (var piece in pieces)
            Add(piece.Kind.Name, piece.Price, piece.DifficultyOnPicked);
    }

    private void Add(string oreName, int price, int difficultyLevel)
    {
        foreach (var item in Items)
        {
            // Price and level must match as well as the name: of one ore and level, two pieces at
            // 10 and one at 12 become two entries, with counts 2 and 1.
            if ((item.OreName, item.Price, item.DifficultyLevel) != (oreName, price, difficultyLevel))
                continue;

            item.Count++;
            return;
        }
        Items.Add(
            new Item
            {
                OreName = oreName,
                Count = 1,
                Price = price,
                DifficultyLevel = difficultyLevel,
            }
        );
    }

    /// <summary>Several pieces of one kind and price.</summary>
    public sealed class Item
    {
        [SerializeToJsonAs("oreName")]
        public string OreName { get; set; } = "";

        [SerializeToJsonAs("count")]
        public int Count { get; set; }

        [SerializeToJsonAs("price")]
        public int Price { get; set; }

        /// <summary>
        /// The key must stay as it is spelled here, or levels in existing saves would no longer be
        /// read.
        /// </summary>
        [SerializeToJsonAs("difficoultyLevel")]
        public int DifficultyLevel { get; set; }
    }
}
