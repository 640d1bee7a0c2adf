/*
 * Keeps a log of a player's progress by polling the game. Look runs after each frame, but beyond
 * the pastimes it only compares the world with what is known every half second. The LookAt methods
 * turn what they find into a name and a level and pass them to Note, which drops what is known and
 * hands the rest to Write. Write stamps an entry with the state of that moment, stores it and
 * raises Written. SinceNews and Lulls are worked out from the stored entries, which therefore have
 * to stay in order of time.
 */
using Torvik.Bosses;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Relics;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Town.Buildings;

namespace Torvik.Content.Journey.Tests;

/// <summary>Notes what is new to a player, and when: things bought, seen, found and fought.</summary>
internal sealed class Diary(Game game)
{
    private const float SecondsBetweenLooks = .5f;
    private const float Sight = 24;

    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan LaterPatience = TimeSpan.FromMinutes(5);

    /// <summary>
    /// The highest level noted for each name. Names of all kinds share this one dictionary, so two
    /// things with the same name count as one.
    /// </summary>
    private readonly Dictionary<string, int> _known = [];
    private readonly double _start = Time.Now;
    private readonly List<Component> _machines = [];
    private CaveLoadSettings? _cave;
    private double _nextLook;
    private bool _wasDown;
    /// <summary>
    /// Stays false during the first look at purchases, so that floors found open then raise no
    /// FloorOpened.
    /// </summary>
    private bool _hasLooked;

    public List<DiaryEntry> Entries { get; } = [];

    public Pastimes Pastimes { get; } = new();

    public int Faints { get; private set; }

    public event Action<DiaryEntry>? Written;

    /// <summary>Raised with the id of the floor.</summary>
    public event Action<string>? FloorOpened;

    /// <summary>
    /// The subtraction binds tighter than ??, so the result is zero as long as there is no new
    /// entry.
    /// </summary>
    public TimeSpan SinceNews => Age - Entries.FindLast(static entry => entry.IsNew)?.Time ?? TimeSpan.Zero;

    public TimeSpan Age => TimeSpan.FromSeconds(Time.Now - _start);

    /// <summary>
    /// All stretches without anything new that are longer than a player bears: three minutes in the first hour, five
    /// later.
    /// </summary>
    public IEnumerable<(TimeSpan Since, TimeSpan Length)> Lulls
    {
        get
        {
            // Age is appended as a last point in time, so the stretch still running counts too.
            // The start of a stretch chooses its limit: four minutes from 0:58 on are a lull, four
            // minutes from 1:00 on are not.
            var last = TimeSpan.Zero;
            foreach (
                var time in Entries.Where(static entry => entry.IsNew).Select(static entry => entry.Time).Append(Age)
            )
            {
                if (time - last > (last < Hour ? Patience : LaterPatience))
                    yield return (last, time - last);
                last = time;
            }
        }
    }

    /// <summary>Call it after each frame.</summary>
    public void Look()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        // Comes before the check of the time, because pastimes are measured by the frame and not
        // by the look.
        Pastimes.Add(player);
        if (Time.Now < _nextLook)
            return;

        _nextLook = Time.Now + SecondsBetweenLooks;
        CountFaints(player);
        LookAtPurchases(player);
        _hasLooked = true;
        if (player.IsInTown)
            LookAtTown();
        else if (!CaveLoader.IsLoading && CaveLoader.CurrentSettings is { } cave)
            LookAtCave(
                cave.Id + (CaveLoader.LoadedCave is { LoadedOnDifficultySettings: > 0 } ? " (doubled rent)" : ""),
                player.Transform.Position
            );
    }

    public void Write(string what, bool isNew = true)
    {
        // Outside a cave the floor is 1. In hard mode the number of caves is added: with five
        // caves, level 2 becomes floor 7.
        var entry = new DiaryEntry(
            Age,
            (CaveLoader.CurrentSettings?.CaveLevel ?? 1)
                + (HardModeController.Level > 0 ? CaveLoadSettingsCollection.Instance.List.Count : 0),
            LevelNodes.Main.Value + 1,
            (Upgrades.Pickaxe.Level, Upgrades.Weapon.Level, Upgrades.Backpack.Level),
            Currencies.Coins.Value,
            what,
            isNew
        );
        Entries.Add(entry);
        Written?.Invoke(entry);
    }

    private void CountFaints(PlayerFacade player)
    {
        // Only the change from alive to dead counts, so a player who lies there for several looks
        // faints once.
        if (player.Health.IsDead && !_wasDown)
        {
            Faints++;
            var boss = game.Scenes.Find<Boss>()?.Get<Enemy>();
            var left = boss is null ? "" : $", the boss has {boss.Health.Percent:P0} left";
            var place = player.Transform.Position;
            // MinBy gives null when the scene has no camp. The distance is then 0 and the name
            // stays empty.
            var camp = game
                .Scenes.FindAll<CombatZone>()
                .MinBy(zone => Vectors.FlatDistance(zone.Transform.Position, place));
            var distance = camp is null ? 0 : Vectors.FlatDistance(camp.Transform.Position, place);
            // Groups the enemies in sight by name, which gives parts such as "3 Bat". Those
            // without a template are counted together under an empty name.
            var foes = game
                .Scenes.FindAll<Enemy>()
                .FindAll(enemy => Vectors.FlatDistance(enemy.Transform.Position, place) < Sight)
                .CountBy(static enemy => enemy.Template?.Name ?? "")
                .Select(static kind => $"{kind.Value} {kind.Key}");
            var (health, tea) = (player.Health.MaxValue, player.HealthPotions.Value);
            // A faint is no news, so it neither ends a lull nor resets SinceNews.
            Write(
                $"faints {distance:0} from {camp?.Name} among {string.Join(", ", foes)} with {health} health, {tea} tea{left}",
                isNew: false
            );
        }
        // Set on each look, also when the player is up again, or the next faint would not count.
        _wasDown = player.Health.IsDead;
    }

    private void LookAtPurchases(PlayerFacade player)
    {
        // Tools start at level 1, so that level is not news. The first entry comes with level 2,
        // as "pickaxe 2".
        Note("pickaxe", Upgrades.Pickaxe.Level, from: 1);
        Note("weapon", Upgrades.Weapon.Level, from: 1);
        Note("backpack", Upgrades.Backpack.Level, from: 1);
        foreach (var skill in Lessons.All.Everything)
            Note(skill.Id, skill.Level);
        // An item with starting cards is known at level 1. Any other is news as soon as the player
        // has it.
        foreach (var item in InventoryItemsCollection.Instance.List)
            if (item.Upgrades.HasItem)
                Note(
                    $"{item.Rarity} {item.Id}",
                    item.Upgrades.Level,
                    from: item.Upgrades.StartingCardsCount > 0 ? 1 : 0
                );
        // The number of parts found serves as the level, so each look that finds more of them
        // writes an entry.
        foreach (var relic in RelicList.All)
            Note(relic.Id, relic.FullTrophy.Count(static part => part.IsFound));
        foreach (var cave in CaveLoadSettingsCollection.Instance.List)
            if (cave.IsUnlocked)
                NoteFloor(cave.Id + HardModeController.PreFix(HardModeController.Level));
    }

    private void LookAtTown()
    {
        foreach (var building in game.Scenes.FindAll<Building>())
            if (building.IsBuilt)
                Note($"built {building.Name}", 1);
    }

    private void LookAtCave(string cave, Vector3 from)
    {
        // Names with the cave in them, as for camps and bridges, are news again in another cave.
        // Machines, enemies and rocks go without it and are noted once for the whole diary.
        Note(cave, 1);
        FindMachines();
        foreach (var machine in _machines)
            if (machine.Exists() && Vectors.FlatDistance(machine.Transform.Position, from) < Sight)
                Note($"sees {machine.GetType().Name}", 1);
        foreach (var enemy in game.Scenes.FindAll<Enemy>())
            if (enemy.Template is { } kind && Vectors.FlatDistance(enemy.Transform.Position, from) < Sight)
                Note($"meets {kind.Name}", 1);
        // The health goes into the tail, because as part of the name it would make the same
        // victory new whenever the health changes.
        foreach (var camp in game.Scenes.FindAll<CombatZone>())
            if (camp.CurrentState == CombatZoneState.Completed)
                Note($"won {cave} {camp.Name}", 1, tail: HealthOfPlayer());
        foreach (var bridge in game.Scenes.FindAll<Bridge>())
            if (bridge.IsBuilt)
                Note($"{cave} {bridge.Name}", 1);
        foreach (var chunk in game.Scenes.FindAll<RocksChunkBase>())
            if (chunk.ActiveRocks.Count > 0 && Vectors.FlatDistance(chunk.GetCenter(), from) < Sight / 2)
                Note($"sees {chunk.RockSettings.Name}", 1);
    }

    private void FindMachines()
    {
        // The search goes through all components of the scene, so it runs only when the cave has
        // changed. Machines that are gone since then are skipped by the caller with Exists.
        if (_cave == CaveLoader.CurrentSettings)
            return;

        _cave = CaveLoader.CurrentSettings;
        _machines.Clear();
        _machines.AddRange(
            game.Scenes.FindAll<Component>().Where(static part => part.GetType().Namespace == typeof(Bridge).Namespace)
        );
    }

    private void NoteFloor(string id)
    {
        // Has to be read before Note, which adds the name.
        var isKnown = _known.ContainsKey($"door of {id}");
        Note($"door of {id}", 1);
        // A player who goes on with saved progress finds doors open.
        if (!isKnown && _hasLooked)
            FloorOpened?.Invoke(id);
    }

    private static string HealthOfPlayer()
    {
        // Look returns early without a player, so there is one here.
        var health = PlayerFacade.Instance!.Health;
        return $" with {health.CurrentValue} of {health.MaxValue} health";
    }

    /// <param name="tail">Written after the entry. It doesn't count for whether the entry is new.</param>
    private void Note(string what, int level, int from = 0, string tail = "")
    {
        // A name not yet known counts as being at "from". A jump from level 1 to 3 writes one
        // entry, and a level that falls and rises again writes none until it passes the highest.
        if (_known.GetValueOrDefault(what, from) >= level)
            return;

        _known[what] = level;
        Write((level > 1 ? $"{what} {level}" : what) + tail);
    }
}

/// <param name="Floor">The number of the floor, from 1. With the doubled rent it counts on.</param>
/// <param name="Tools">Levels of pickaxe, weapon and backpack.</param>
/// <param name="IsNew">True for something to buy, see or fight.</param>
internal sealed record DiaryEntry(
    TimeSpan Time,
    int Floor,
    int Level,
    (int Pickaxe, int Weapon, int Backpack) Tools,
    int Coins,
    string What,
    bool IsNew
)
{
    /// <summary>
    /// Minutes are not split into hours: an hour, 15 minutes and 5 seconds show as 75:05. The fixed
    /// widths keep the columns in line.
    /// </summary>
    public override string ToString() =>
        $"{(int)Time.TotalMinutes, 4}:{Time.Seconds:00}  {Floor, 2}  level {Level, 2}  {Tools.Pickaxe, 2}/{Tools.Weapon, 2}/{Tools.Backpack, 2}  {Coins, 7}  {What}";
}
