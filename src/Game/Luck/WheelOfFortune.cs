using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Hud;
using Torvik.Shop;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Luck;

/// <summary>
/// The wheel of one visit: the first turn is free, the second costs a film, and a prize doesn't come twice. A prize is
/// the player's as soon as it is drawn, before the wheel has shown it.
/// </summary>
public sealed class WheelOfFortune : Component
{
    private readonly List<Handover> _won = [];
    private Ticket[] _tickets = [];
    private Screen _screen = null!;
    private WheelTurn _turn = WheelTurn.Free;

    /// <param name="Weight">How likely the prize is, compared with the others; 0 never comes.</param>
    public sealed record Ticket(OfferItem Prize, int Weight)
    {
        public bool IsWon { get; set; }
    }

    /// <summary>The objects of the wheel's screen.</summary>
    public sealed record Screen(GameObject Canvas, Page<WheelPage, WheelWish> Page, SpinningWheel Wheel);

    /// <summary>Chooses the prizes for this visit, clockwise from the top.</summary>
    public required Func<IEnumerable<Ticket>> DrawTickets { get; init; }

    public required Func<IReadOnlyList<WheelPrize>, Screen> MakeScreen { get; init; }

    /// <summary>The film that pays for the second turn.</summary>
    public required IRewardedAd Film { get; init; }

    /// <summary>Lets the prize leap out when the player has closed the screen; if null, the screen shows it.</summary>
    public ChestRewardDropper? Dropper { get; init; }

    protected override void OnStart()
    {
        _tickets = [.. DrawTickets()];
        _screen = MakeScreen(Prizes);
        _screen.Page.Wished += OnWished;
        GameObject.Add(_screen.Canvas);
        Show(_turn);
    }

    /// <summary>Hides the arrow to the exit: a player who is back among the rocks has something to do again.</summary>
    protected override void OnDestroy()
    {
        BackToTownArrowHintInBonusCave.Instance?.Hide();
        Show(_won);
    }

    protected override void OnFrame()
    {
        if (_won.Count == 0 || _turn == WheelTurn.Turning || Attention.IsOn(Sight.Screen))
            return;

        Handover[] won = [.. _won];
        _won.Clear();
        Dropper!.Drop(won.SelectMany(static given => given.Items).Select(static item => item.Prize), () => Show(won));
    }

    /// <summary>Raised when a prize was drawn. Everything that listeners save then is saved together with it.</summary>
    public Signal OnDrawn { get; } = [];

    public bool HasFreeTurn => _turn == WheelTurn.Free;

    /// <summary>True if it has given something, and stands still.</summary>
    public bool IsDone => _turn is WheelTurn.Video or WheelTurn.Over;

    private int TicketsLeft => _tickets.Sum(WeightOf);

    private IReadOnlyList<WheelPrize> Prizes =>
        [
            .. _tickets.Select(ticket => new WheelPrize(
                ticket.Prize.Prize,
                (int)MathF.Round(100f * WeightOf(ticket) / Math.Max(1, TicketsLeft))
            )),
        ];

    /// <summary>Begins the free turn, unless it was already used.</summary>
    public void Pull()
    {
        if (HasFreeTurn)
            Spin("free", next: WheelTurn.Video);
    }

    private void Show(WheelTurn turn, int? won = null)
    {
        _turn = turn == WheelTurn.Turning || TicketsLeft > 0 ? turn : WheelTurn.Over;
        // The chances shown are those of the next turn, and stay until it is over.
        var prizes = _turn is WheelTurn.Free or WheelTurn.Video ? Prizes : _screen.Page.Shown?.Prizes ?? Prizes;
        _screen.Page.Show(new WheelPage(prizes, _turn, won, !Film.HasFilm));
    }

    private static int WeightOf(Ticket ticket) => ticket.IsWon ? 0 : ticket.Weight;

    private void OnWished(WheelWish wish)
    {
        if (wish is WheelWish.Leave)
        {
            UiAnimStateMachine.SetPreviousState();
            if (_turn == WheelTurn.Video)
                BackToTownArrowHintInBonusCave.Instance?.StartHintShowCounting();
        }
        else if (HasFreeTurn)
            Pull();
        else if (_turn == WheelTurn.Video)
        {
            AdsAnalytics.Reward.SetReward("spin", 1);
            Film.Show(null, () => Spin("ad", next: WheelTurn.Over), static () => { });
        }
    }

    private void Spin(string type, WheelTurn next)
    {
        if (_turn == WheelTurn.Turning)
            return;
        var won = Draw();
        var given = Handover.Nothing;
        DataSaveManager.Instance.Together(() =>
        {
            given = new Handover(_tickets[won].Prize.Collect(), null, type);
            OnDrawn.Raise();
        });
        given.Hide();
        _tickets[won].IsWon = true;
        GameEvents.BonusCaveSpin(type);
        Show(WheelTurn.Turning);
        _screen.Wheel.Spin(won, () => End(won, given, next));
    }

    private void End(int won, Handover given, WheelTurn next)
    {
        if (this.Exists() && Dropper.Exists())
            _won.Add(given);
        else
            given.Show(_screen.Wheel.Pointer.Rect.Middle);
        // A player who has left the room by now has his prize, and the wheel is gone.
        if (!this.Exists())
            return;
        Show(next, won);
        if (_turn == WheelTurn.Over)
            BackToTownArrowHintInBonusCave.Instance?.StartHintShowCounting();
    }

    private void Show(IEnumerable<Handover> won)
    {
        foreach (var given in won)
            given.Show(CurrencyAnimator.ScreenPoint(Transform.Position));
    }

    private int Draw()
    {
        var place = Dice.Range(0, TicketsLeft);
        return Array.FindIndex(_tickets, ticket => (place -= WeightOf(ticket)) < 0);
    }
}
