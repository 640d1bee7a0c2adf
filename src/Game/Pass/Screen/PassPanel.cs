using Torvik.Hud;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Localization;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Pass;

/// <summary>Fills the screen of the season's pass, and gives the player what he takes there.</summary>
public sealed class PassPanel : MonoSingleton<PassPanel>
{
    private const float SecondsBeforeAutoOpen = 1;
    private const int PrizesInShop = 12;

    private readonly FloatRemoteValue _adMultiplier = new("ad_multiplier", 2) { Least = 1 };
    private readonly StringRemoteValue _offerText = new("pass_offer_text");
    private readonly BoolRemoteValue _shouldAutoOpen = new("should_auto_open_pass", false);
    private PassSeason _season = null!;
    private bool _isChosen;
    private IReadOnlyList<Prize>? _prizesInShop;

    public required Page<PassPage, PassWish> Page { get; init; }
    public required UiAnimState State { get; init; }
    public required UiAnimState GameplayState { get; init; }

    /// <summary>
    /// All seasons. The first is open from the beginning, each other one once the player has earned experience in it.
    /// </summary>
    public required IReadOnlyList<PassSeason> Seasons { get; init; }

    /// <summary>Hands over the rewards that were left when a season ended.</summary>
    public required RewardGiver Giver { get; init; }

    /// <summary>The film, that is a video advertisement, that doubles a reward.</summary>
    public required IRewardedAd Film { get; init; }

    public bool HasSomethingToClaim => Open.Any(static season => season.HasSomethingToClaim);

    private bool HasPremium => _season.IsPremiumBought || PurchasingController.Instance.IsOpen;

    private IEnumerable<PassSeason> Open => Seasons.Where((season, i) => i == 0 || season.IsBegun);

    /// <summary>What the shop shows of the first season's premium side; null if the player has it.</summary>
    public PassWare? GetWare()
    {
        var season = Seasons[0];
        return season.IsPremiumBought ? null : Describe(season, _prizesInShop ??= GetBestPrizes(season));
    }

    /// <summary>Opens the window that explains and sells the premium side.</summary>
    /// <param name="season">The season; null for the first one.</param>
    public void ShowOffer(PassSeason? season = null)
    {
        season ??= Seasons[0];
        BattlePassPopup.Instance?.Show(Describe(season, GetBestPrizes(season)));
    }

    /// <summary>Opens the screen with this season.</summary>
    public void ChangePass(PassSeason season)
    {
        (_season, _isChosen) = (season, true);
        State.ChangeAndRegister();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _season = Seasons[0];
        Page.Wished += OnWished;
        UiAnimStateMachine.StateChanged += OnStateChanged;
        foreach (var season in Seasons)
        {
            season.TakeOverFormerLevel();
            season.Level.Changed += Redraw;
        }
        Seasons[0].PremiumProduct.ValueChanged += OnPremiumBought;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Every(1, Look, real: true);
        if (_shouldAutoOpen.Value && MainLevelLabelContainer.Instance is { } level)
            level.Label.LevelUpOnAnimation += _ => Later(SecondsBeforeAutoOpen, OpenAfterLevel);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        foreach (var season in Seasons)
            season.Level.Changed -= Redraw;
        Seasons[0].PremiumProduct.ValueChanged -= OnPremiumBought;
    }

    private static IReadOnlyList<Prize> GetBestPrizes(PassSeason season) =>
        [
            .. season
                .GetPremiumRewards()
                .Select(static reward => reward.Item.Prize)
                .Reverse()
                .Distinct()
                .Take(PrizesInShop),
        ];

    private PassWare Describe(PassSeason season, IReadOnlyList<Prize> prizes)
    {
        var product = season.PremiumProduct;
        // The levels always count for the first season, whichever one the player looks at.
        var levels = Math.Min(
            Seasons[0].LevelsLeft,
            product.Items.OfType<EarnedLevels>().Sum(static item => item.Amount)
        );
        var gems = product.Items.OfType<CurrencyItem>().Sum(static item => item.Prize.Amount);
        return new PassWare(season.Id, levels, gems, prizes, new Payment.Money(product.Price), _offerText.Value);
    }

    private void OpenAfterLevel()
    {
        if (GameplayState.IsActive)
            ChangePass(Seasons[0]);
    }

    private void OnStateChanged(UiAnimState? state)
    {
        if (GameplayState.IsActive)
            _isChosen = false;
        else if (State.IsActive && !_isChosen)
            (_season, _isChosen) = (
                Open.FirstOrDefault(static season => season.HasSomethingToClaim) ?? Seasons[0],
                true
            );
        Redraw(isOpening: true);
    }

    private void OnPremiumBought(bool isBought) => Redraw();

    private void Look()
    {
        // While a film is shown for a prize of the season, the season stays open until the player has the prize.
        if (!WaitingScreen.IsShown && !Attention.IsOn(Sight.Match))
            EndSeasons();
        // The time left changes, and the store may tell its prices late.
        Redraw();
    }

    /// <summary>
    /// Ends the seasons whose time is over. After a long absence these may be several. The player gets what is left of
    /// all of them at once.
    /// </summary>
    private void EndSeasons()
    {
        var left = new List<OfferItem>();
        foreach (var season in Seasons)
        {
            if (season.EndInTime(Giver) is not { } given)
                continue;
            left.AddRange(given.Items);
            PassingNote.Instance?.Say($"{season.Id}_over");
            // The list still shows the place of the old season's last prizes.
            Redraw(isOpening: true);
        }
        new Handover(left, Giver, "free").Show();
    }

    private void Redraw() => Redraw(isOpening: false);

    private void Redraw(bool isOpening)
    {
        if (!State.IsActive)
            return;
        var rows = _season.Lists.SelectMany(Show).ToList();
        var next = rows.FindIndex(HasMore);
        var first = next >= 0 ? next : rows.Count - 1;
        var waiting = rows.Where(static row => row.IsReached).Sum(static row => row.Premium.Count);
        // A button that is drawn anew would lose the finger that is just pressing it. So equal rows are kept.
        var isSame =
            Page.Shown is { } shown && shown.Price is null == _season.IsPremiumBought && shown.Rows.SequenceEqual(rows);
        Page.Show(
            new PassPage(
                _season.Id,
                _season.Level.Value + 1,
                _season.HasMore ? (_season.Level.CurrentExp, _season.Level.RequiredExp) : default,
                waiting,
                _season.IsPremiumBought ? null : _season.PremiumProduct.Price,
                isSame ? Page.Shown!.Rows : rows,
                isOpening ? first : null,
                HasPremium,
                Open.Any(season => season != _season),
                _season.TimeLeft is { } left ? TextFormatter.FormatTime(left) : ""
            )
        );
    }

    /// <summary>True if the row has something that the player can take now or later.</summary>
    private bool HasMore(PassRow row) =>
        (_season.IsPremiumBought ? row.Free.Concat(row.Premium) : row.Free).Any(static prize =>
            prize.State != PassPrizeState.Taken
        );

    private IEnumerable<PassRow> Show(PassRewardList list, int number)
    {
        PassFloor? floor = new(list.Name, number);
        // The free rewards need no level. They belong to the first part, which everybody has reached.
        if (number == 0 && _season.FreeRewards.Count > 0)
        {
            yield return Show(new PassRewardRow(0, _season.FreeRewards), floor);
            floor = null;
        }
        foreach (var row in list.Rows)
        {
            yield return Show(row, floor);
            floor = null;
        }
    }

    private PassRow Show(PassRewardRow row, PassFloor? floor)
    {
        var isReached = _season.IsReached(row);
        return new PassRow(
            row.RequiredLevel + 1,
            isReached,
            [.. row.Rewards.Where(static reward => !reward.IsPremium).Select(reward => Show(reward, isReached))],
            [
                .. row
                    .Rewards.Where(reward => reward.IsPremium && HasPremium)
                    .Select(reward => Show(reward, isReached && _season.IsPremiumBought)),
            ],
            floor
        );
    }

    private PassPrize Show(PassReward reward, bool isOpen) =>
        new(
            reward.DataKey,
            reward.Times(MultiplierOf(reward)).Prize,
            reward.IsClaimed ? PassPrizeState.Taken
                : isOpen ? PassPrizeState.Ready
                : PassPrizeState.Closed,
            reward.CanDouble && !Film.IsFree ? _adMultiplier.Value : 0
        );

    /// <summary>
    /// The number by which a reward is multiplied without a film. In games without films, everybody gets what a film
    /// would bring.
    /// </summary>
    private float MultiplierOf(PassReward reward) => reward.CanDouble && Film.IsFree ? _adMultiplier.Value : 1;

    private void OnWished(PassWish wish)
    {
        switch (wish)
        {
            case PassWish.Take take
                when _season.Claimable.FirstOrDefault(reward => reward.DataKey == take.Prize) is { } reward:
                Take(reward, take);
                break;
            case PassWish.BuyPremium:
                ShowOffer(_season);
                break;
            case PassWish.ChangeSeason:
                _season = Open.SkipWhile(season => season != _season).Skip(1).FirstOrDefault() ?? Seasons[0];
                Redraw(isOpening: true);
                break;
        }
    }

    private void Take(PassReward reward, PassWish.Take wish)
    {
        if (wish.Doubled)
            Film.Show(null, () => Give(reward, wish.From, _adMultiplier.Value, "ad"), static () => { });
        else
            Give(reward, wish.From, MultiplierOf(reward), "free");
    }

    private void Give(PassReward reward, Vector2 from, float multiplier, string source)
    {
        reward.Claim(multiplier, source).Show(from);
        Redraw();
    }
}
