using Torvik.Caves;
using Torvik.Combat;
using Torvik.Economy;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Mining;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Shows news in the middle of play, one line at a time. It also explains things when the player first meets them.
/// </summary>
public sealed class PassingNote : MonoSingleton<PassingNote>
{
    /// <summary>
    /// The greatest width of a line, in canvas units. Longer ones would lie over the buttons on the right.
    /// </summary>
    private const float WidestLine = 440;

    private readonly HashSet<object> _known = [];
    private ShortNews _news = null!;
    private Backpack? _backpack;
    private int _gems;

    public required UiAnimScalable Panel { get; init; }
    public required Label Line { get; init; }
    public required CurrencyNode Gems { get; init; }

    /// <summary>
    /// The mode of the screen that has room for it. In other modes it waits, also while new cards are shown.
    /// </summary>
    public required UiAnimState State { get; init; }

    /// <summary>True until the last words of the boss have been said.</summary>
    private static bool IsInBossFight =>
        GlobalHealthBarView.Instance is { IsAnyShown: true } || CombatZoneRegister.IsPrizeAwaited;

    /// <param name="key">The key of the text.</param>
    public void Say(string key) => Tell(() => LocalizationController.GetString(key, ""));

    /// <summary>Shows a text only once in the life of a save.</summary>
    public void SayOnce(string key) => TellOnce(key, () => LocalizationController.GetString(key, ""));

    /// <summary>
    /// Shows a text about something that the player has just done: everything else waits. On the next floor it is no
    /// news any more.
    /// </summary>
    public void SayAtOnce(string key)
    {
        var cave = CaveLoader.CurrentSettings;
        Tell(
            () => CaveLoader.CurrentSettings == cave ? LocalizationController.GetString(key, "") : null,
            isFirst: true
        );
    }

    /// <param name="line">Makes the line when its turn comes; null if it is no news any more.</param>
    public void Tell(Func<string?> line) => Tell(line, isFirst: false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _news = new(this, Panel)
        {
            SecondsToRead = 1.6f,
            HasRoom = () => State.IsActive && !Attention.IsOn(Sight.Screen | Sight.Talk | Sight.Cards | Sight.Winnings),
            IsCalm = static () => !IsInBossFight,
        };
        _gems = Gems.Value;
        Gems.Changed += OnGems;
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnDestroy()
    {
        Gems.Changed -= OnGems;
        base.OnDestroy();
    }

    /// <summary>
    /// Shows a line only once. If the player ends the game before it is shown, it comes the next time.
    /// </summary>
    private void TellOnce(string what, Func<string?> line)
    {
        var isMet = DataSaveManager.Instance.GetProperty($"met_{what}", false);
        if (isMet.Value || !_known.Add(what))
            return;
        Tell(() =>
        {
            isMet.Value = true;
            return line();
        });
    }

    private void Watch(PlayerFacade player)
    {
        _backpack = player.Backpack;
        _backpack.ResourceCollected += Introduce;
    }

    private void Unwatch(PlayerFacade player)
    {
        _backpack?.ResourceCollected -= Introduce;
        _backpack = null;
    }

    private void Introduce(IOrePiece piece)
    {
        if (!_known.Add(piece.Kind) || piece.Kind is not RockSettings ore)
            return;

        // The ore of matches has no name.
        var key = $"ore_{ore.Name}";
        if (LocalizationController.GetString(key, "") != "")
            TellOnce(ore.Name, () => $"<sprite name={ore.Icon}> {LocalizationController.GetString(key, "")}");
    }

    private void OnGems(CurrencyNode gems)
    {
        var hasMore = gems.Value > _gems;
        _gems = gems.Value;
        if (hasMore)
            TellOnce(gems.Id, static () => LocalizationController.GetString("gems_are_for", ""));
    }

    private void Tell(Func<string?> line, bool isFirst) =>
        _news.Add(
            () =>
            {
                var text = line();
                if (text is not null)
                    Line.Write(text, WidestLine);
                return text is not null;
            },
            isFirst
        );
}
