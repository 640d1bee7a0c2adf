/*
 * Draws the controls for the footage stage and passes most choices to SandboxLoader, which
 * replaces the things in the scene. OnStart copies names out of the config lists into arrays, so
 * the position picked in a row is also the position in its source list, shifted by one for caves
 * and bosses. DrawControls hands most changes to Game.Current.Post instead of making them while it
 * draws. Clothes bypass the loader and go to the player's inventory.
 */
using Torvik.DevTools.Testing;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.DevTools.Footage;

/// <summary>Chooses what is on the stage.</summary>
public sealed class FootagePanel : TestingPanel
{
    private const float UsualRatio = .25f;

    /// <summary>
    /// The picked position of each row, indexed by the number given to Add. The two block rows
    /// share their names but not their entry.
    /// </summary>
    private readonly int[] _chosen = new int[6];
    private string[] _caves = [];
    private string[] _looks = [];
    private string[] _blocks = [];
    private string[] _bridges = [];
    private string[] _bosses = [];
    private Dictionary<string, Shelf> _wardrobe = [];
    private bool _isDressing;
    private readonly ConditionalFloat _ratio = new(UsualRatio);
    private bool _showsFinger;
    private bool _hasLight;

    public required SandboxLoader Loader { get; init; }

    /// <summary>A finger that is shown where the screen is touched.</summary>
    public required GameObject Finger { get; init; }

    /// <summary>A light that follows the player.</summary>
    public required GameObject Spotlight { get; init; }

    protected override float Height => _isDressing ? 900 : 630;

    private static SandboxConfig Config => SandboxConfig.Instance;

    protected override void OnStart()
    {
        base.OnStart();
        // The extra first entry means no cave, so later positions are one higher than in CaveList
        // until Enter takes the one off.
        _caves = ["the stage", .. Config.CaveList.Select(static cave => cave.Id)];
        _looks = [.. Config.RenderSettingsList.Select(static look => look.Name)];
        _blocks = [.. Config.BlockList.Select(static kind => kind.Name)];
        _bridges = [.. Config.BridgeList.Select(static bridge => bridge.Key())];
        _wardrobe = InventoryItemsCollection
            .Instance.List.GroupBy(static item => item.Type.Id)
            .ToDictionary(static kind => kind.Key, static kind => new Shelf([.. kind]));
        _bosses = ["nobody", .. EnemiesCollection.Instance.NamesOf(EnemiesCollection.Instance.Bosses)];
    }

    protected override void DrawControls(IOverlayPainter painter)
    {
        // The loader ignores a new cave while it is loading. Without the lock, _chosen would move
        // to a cave that was never loaded.
        painter.Begin(1, isEnabled: !Loader.IsLoading);
        Add(painter, 0, Loader.IsLoading ? "Cave: it is being built" : "Cave", _caves, Enter);
        painter.End();
        Add(painter, 1, "Light", _looks, static look => Config.RenderSettingsList[look].Apply());
        Add(painter, 2, "Blocks to dig on", _blocks, kind => Loader.ChangeMine(Config.BlockList[kind]));
        Add(painter, 3, "Blocks to fight on", _blocks, kind => Loader.ChangeBattle(Config.BlockList[kind]));
        Add(painter, 4, "Bridge", _bridges, bridge => Loader.ChangeBridge(Config.BridgeList[bridge]));
        if (painter.Button("Let it be built"))
            Game.Current.Post(Loader.BuildBridge);
        Add(painter, 5, "Boss", _bosses, CallBoss);
        AddClothes(painter);
        if (painter.Button("Burst all rocks"))
            Game.Current.Post(Loader.ClearRocks);
        painter.Beside(100);
        if (painter.Button("Lay rocks"))
            Game.Current.Post(Loader.LayRocks);
        var (fades, ratio) = (_ratio.Enabled, _ratio.Value);
        if (painter.Toggle("The foreground fades", ref fades))
            Game.Current.Post(ToggleFading);
        _ratio.Enabled = fades;
        painter.Begin(2, isEnabled: fades);
        // Called directly, as it only sets a number on the present fade and builds nothing.
        if (painter.Slider(ref ratio, 0, 1, format: "%.2f of it is left"))
            Loader.UpdateFadeRatio(_ratio.Value = ratio);
        painter.End();
        if (painter.Toggle("A finger shows where one touches", ref _showsFinger))
            Game.Current.Post(() => Finger.Active = _showsFinger);
        if (painter.Toggle("A light follows the digger", ref _hasLight))
            Game.Current.Post(() => Spotlight.Active = _hasLight);
    }

    private void Add(IOverlayPainter painter, int number, string name, string[] choices, Action<int> choose)
    {
        if (Choose(painter, name, choices, _chosen[number]) is not { } wish)
            return;
        _chosen[number] = wish;
        Game.Current.Post(() => choose(wish));
    }

    private void AddClothes(IOverlayPainter painter)
    {
        _isDressing = painter.Heading("What the digger wears", _isDressing, isMain: false);
        if (!_isDressing || PlayerFacade.Instance is not { } player)
            return;

        foreach (var slot in player.Inventory.Controller.Slots)
        {
            // Each slot's kind needs at least one item in InventoryItemsCollection, or this lookup
            // throws.
            var shelf = _wardrobe[slot.Type.Id];
            // The marked name comes from what the slot holds now, not from _chosen, so it follows
            // changes made elsewhere. An empty slot gives -1.
            if (Choose(painter, slot.Type.Name, shelf.Names, shelf.Items.IndexOf(slot.Item!)) is { } wish)
                PutOn(shelf.Items[wish]);
        }
    }

    /// <summary>
    /// The player is looked up again when the posted action runs, so nothing happens if he is gone
    /// by then.
    /// </summary>
    private static void PutOn(InventoryItem item) =>
        Game.Current.Post(() => PlayerFacade.Instance?.Inventory.Controller.EquipItem(item));

    /// <summary>
    /// Position 0 unloads the floor and leaves the stage; position 3 loads CaveList[2].
    /// </summary>
    private void Enter(int cave) => Loader.ChangeCave(cave == 0 ? null : Config.CaveList[cave - 1].Asset);

    private void CallBoss(int boss) =>
        Loader.ChangeBoss(boss == 0 ? null : EnemiesCollection.Instance.Bosses[boss - 1]);

    /// <summary>
    /// Switching the fade on makes a new SeeThrough, so the ratio must be passed after it or it
    /// would be lost. Once the fade is off, the second call does nothing.
    /// </summary>
    private void ToggleFading()
    {
        Loader.ToggleBackgroundObjects(_ratio.Enabled);
        Loader.UpdateFadeRatio(_ratio.Value);
    }

    /// <summary>All items of one kind.</summary>
    private sealed record Shelf(List<InventoryItem> Items)
    {
        /// <summary>
        /// Keeps the order of Items, so a position picked among the names also finds the item.
        /// </summary>
        public IReadOnlyList<string> Names { get; } = [.. Items.Select(static item => item.Id)];
    }
}
