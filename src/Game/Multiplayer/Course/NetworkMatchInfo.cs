using Torvik.Items;
using Torvik.Levels;
using Torvik.Shop;

namespace Torvik.Multiplayer;

/// <summary>What a match has brought so far, and how long whoever faints has to wait in it.</summary>
public sealed partial class NetworkMatchInfo : NetworkBehaviourSingleton<NetworkMatchInfo>
{
    private const string PaidKey = "multiplayer_paid_match";

    /// <summary>More than any match brings. Its state may come from a program that is no honest game.</summary>
    private const int MostExp = 1000;

    /// <summary>Several of them and what a film makes of them can still be counted.</summary>
    private const int MostBonus = 100_000;

    /// <summary>How often winners draw from the rewards of the mode. The others draw once.</summary>
    public const int DrawsOfWinners = 3;

    /// <summary>The player here has brought something home from a match.</summary>
    public static bool HasEverPaid => Paid.Value != 0;

    /// <summary>Number of the last match that has.</summary>
    private static IDataProperty<int> Paid => DataSaveManager.Instance.GetProperty(PaidKey, 0);

    /// <summary>Seconds.</summary>
    public int InitRespawnTime { get; init; } = 3;
    public int MinRespawnTime { get; init; } = 3;

    /// <summary>What experience raises.</summary>
    public required LevelNode Season { get; init; }

    /// <summary>Experience for whoever has held out to the end, and what winners get on top of it.</summary>
    public IntRemoteValue ExpForAll { get; init; } = new("match_experience", 20) { Least = 0, Most = MostBonus };
    public IntRemoteValue ExpForWinners { get; init; } =
        new("match_winner_experience", 50) { Least = 0, Most = MostBonus };

    /// <summary>Collected by all players together, for each of them.</summary>
    [Networked]
    public partial int Exp { get; private set; }

    /// <summary>Nothing is added any more.</summary>
    public bool IsClosed => FinalExp >= 0;

    /// <summary>Seconds until a player who has fainted is back.</summary>
    public int RespawnTime => Math.Max(MinRespawnTime, InitRespawnTime + AddedRespawnTime);

    /// <summary>The player of this game has won. Told at the end.</summary>
    [Runtime]
    public bool IsWin { get; internal set; }

    /// <summary>What it has brought him; empty until he has got it.</summary>
    [Runtime]
    public MatchGain Gain { get; private set; } = new(0, 0, 0, []);

    /// <summary>
    /// Below 0 until the match is over. It says both at once, so that all get the same: what was added last may reach a game later.
    /// </summary>
    [Networked(Default = -1)]
    private partial int FinalExp { get; set; }

    /// <summary>The sum of all changes, also of those that the least time swallows.</summary>
    [Networked]
    private partial int AddedRespawnTime { get; set; }

    /// <summary>The last fights that count have been counted, too.</summary>
    protected override void NetworkTick()
    {
        if (!IsClosed && NetworkMapGameFlow.Instance is { IsOver: true })
            FinalExp = Math.Max(Exp, 0);
    }

    /// <summary>
    /// Experience and rewards are the player's as soon as the match is decided, whatever is shown afterwards. They count once:
    /// he may be lost and come back to its end.
    /// </summary>
    /// <param name="match">Its number.</param>
    public void TakeHome(int match)
    {
        var paid = Paid;
        var from = Season.Value + Season.Percent;
        if (paid.Value == match)
        {
            Gain = new(0, from, from, []);
            return;
        }

        var exp = Math.Clamp(FinalExp, 0, MostExp) + ExpForAll.Value + (IsWin ? ExpForWinners.Value : 0);
        var to = from + Season.HowManyLevelsWillGet(exp);
        IReadOnlyList<OfferItem> items = [];
        DataSaveManager.Instance.InEarnest(() =>
        {
            Season.AddExp(exp);
            items = [.. Draw(IsWin ? DrawsOfWinners : 1).SelectMany(static item => item.Collect())];
            paid.Value = match;
            if (IsWin)
                MultiplayerGameConfig.Active?.Victories.Value += 1;
        });
        foreach (var money in items.OfType<CurrencyItem>())
            Analytics.Economy.CurrencyAccrual(money.Node.Id, money.Amount, "multiplayer", bought: false);
        Gain = new(exp, from, to, [.. items.Select(static item => item.Prize)]);
    }

    /// <summary>Multiplies the experience that was taken home.</summary>
    public void Multiply(int times)
    {
        var more = Gain.Experience * (times - 1);
        Gain = Gain with { Experience = Gain.Experience + more, To = Gain.To + Season.HowManyLevelsWillGet(more) };
        Season.AddExp(more);
    }

    [Rpc(From.StateAuthority, To.StateAuthority)]
    private void AddExpToReward(int exp)
    {
        if (!IsClosed)
            Exp += Math.Min(exp, MostExp);
    }

    [Rpc(From.StateAuthority, To.StateAuthority)]
    private void IncreaseRespawnTime(int amount) => AddedRespawnTime += amount;

    /// <summary>Each reward once, the likelier ones sooner.</summary>
    private static IEnumerable<OfferItem> Draw(int count)
    {
        var left = MultiplayerGameConfig.Active?.Reward.ToList() ?? [];
        for (; count > 0 && left.Count > 0; count--)
        {
            var chance = Dice.Range(0, left.Sum(static reward => reward.Chance));
            var drawn = left.First(reward => (chance -= reward.Chance) < 0);
            left.Remove(drawn);
            yield return drawn.Item;
        }
    }
}

/// <summary>What a match has brought.</summary>
/// <param name="Experience">For the season.</param>
/// <param name="From">Level of the season before, from 0, with the share of the next one.</param>
/// <param name="To">And after it.</param>
public sealed record MatchGain(int Experience, float From, float To, IReadOnlyList<Prize> Prizes);
