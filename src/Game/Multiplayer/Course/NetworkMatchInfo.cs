using Torvik.Items;
using Torvik.Levels;
using Torvik.Shop;

namespace Torvik.Multiplayer;

/// <summary>What a match has brought so far, and how long players who faint have to wait in it.</summary>
public sealed partial class NetworkMatchInfo : NetworkBehaviourSingleton<NetworkMatchInfo>
{
    private const string PaidKey = "multiplayer_paid_match";

    /// <summary>More than any match brings. The shared state may come from a manipulated game.</summary>
    private const int MostExp = 1000;

    /// <summary>
    /// The highest bonus. With it, the sum of several, multiplied by a film, is still a valid number.
    /// </summary>
    private const int MostBonus = 100_000;

    /// <summary>How often winners draw from the rewards of the mode. The others draw once.</summary>
    public const int DrawsOfWinners = 3;

    /// <summary>True if the player has ever brought something home from a match.</summary>
    public static bool HasEverPaid => Paid.Value != 0;

    /// <summary>The number of the last match that was paid out.</summary>
    private static IDataProperty<int> Paid => DataSaveManager.Instance.GetProperty(PaidKey, 0);

    /// <summary>Seconds until a player who has fainted is back, at first and at least.</summary>
    public int InitRespawnTime { get; init; } = 3;
    public int MinRespawnTime { get; init; } = 3;

    /// <summary>The season, whose level grows with experience.</summary>
    public required LevelNode Season { get; init; }

    /// <summary>Experience for players who stay to the end, and the bonus for winners.</summary>
    public IntRemoteValue ExpForAll { get; init; } = new("match_experience", 20) { Least = 0, Most = MostBonus };
    public IntRemoteValue ExpForWinners { get; init; } =
        new("match_winner_experience", 50) { Least = 0, Most = MostBonus };

    /// <summary>The experience that all players have collected together; each of them gets all of it.</summary>
    [Networked]
    public partial int Exp { get; private set; }

    /// <summary>True once nothing is added any more.</summary>
    public bool IsClosed => FinalExp >= 0;

    /// <summary>Seconds until a player who has fainted is back.</summary>
    public int RespawnTime => Math.Max(MinRespawnTime, InitRespawnTime + AddedRespawnTime);

    /// <summary>True if the player of this game has won. It is set at the end.</summary>
    [Runtime]
    public bool IsWin { get; internal set; }

    /// <summary>What the match has brought the player; empty until he has got it.</summary>
    [Runtime]
    public MatchGain Gain { get; private set; } = new(0, 0, 0, []);

    /// <summary>
    /// The final experience; below 0 until the match is over. One value says both, so that all players get the same:
    /// the last change of <see cref="Exp"/> may reach a game later.
    /// </summary>
    [Networked(Default = -1)]
    private partial int FinalExp { get; set; }

    /// <summary>The sum of all changes of the waiting time, also while the shortest time hides them.</summary>
    [Networked]
    private partial int AddedRespawnTime { get; set; }

    /// <summary>Closes the match once the last fights that count have been counted.</summary>
    protected override void NetworkTick()
    {
        if (!IsClosed && NetworkMapGameFlow.Instance is { IsOver: true })
            FinalExp = Math.Max(Exp, 0);
    }

    /// <summary>
    /// Pays the experience and the rewards out as soon as the match is decided, whatever is shown afterwards. They
    /// count once, even if the player is lost and comes back to the end.
    /// </summary>
    /// <param name="match">The number of the match.</param>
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

    /// <summary>Draws rewards, none of them twice. A likelier one comes sooner.</summary>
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
/// <param name="Experience">The experience for the season.</param>
/// <param name="From">The level of the season before the match, from 0, with the part of the next one.</param>
/// <param name="To">The same after the match.</param>
public sealed record MatchGain(int Experience, float From, float To, IReadOnlyList<Prize> Prizes);
