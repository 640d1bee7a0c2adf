using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// How strong the night is. <c>bench ClosingTimeNights</c> plays it; a remote text in the same form may replace it.
/// </summary>
internal static class ClosingTimeNumbers
{
    /// <summary>The number of players that these numbers are meant for.</summary>
    public const int Players = 2;

    private const int SecondsBetweenWaves = 38;

    /// <summary>The worth of a clerk, in tokens.</summary>
    private const int Wage = 8;
    private const int EliteWage = 90;

    /// <summary>
    /// The boss brings no tokens. With him the night is over: nobody could spend them, and they would fly across his
    /// fall.
    /// </summary>
    private const int BossWage = 0;

    /// <summary>
    /// The kinds of enemies. A remote text names them by their place here, so new ones go to the end.
    /// </summary>
    public enum Kind
    {
        Nib,
        Damp,
        Stapler,
        Stamper,
        Shredder,
        Courier,
        Sergeant,
        Chemist,
        Bailiff,
    }

    /// <summary>Makes the waves anew each time. A wave that is mostly one kind can be recognised from afar.</summary>
    public static CooperationWaveFactory.WavesConfig Waves =>
        new()
        {
            Delay = SecondsBetweenWaves,
            Waves = Numbered(
                Wave(6, (Kind.Nib, 4, 60, 6)),
                Wave(8, (Kind.Damp, 4, 70, 7)),
                Wave(10, (Kind.Stapler, 4, 75, 7)),
                Wave(12, (Kind.Nib, 7, 95, 8)),
                Wave(20, (Kind.Stamper, 2, 270, 12)),
                Wave(14, (Kind.Shredder, 8, 95, 9)),
                Wave(16, (Kind.Nib, 5, 145, 10), (Kind.Stapler, 3, 115, 10)),
                Wave(18, (Kind.Damp, 8, 200, 11)),
                Wave(30, (Kind.Stamper, 3, 525, 16), (Kind.Nib, 4, 200, 12)),
                Wave(20, (Kind.Stapler, 7, 215, 12)),
                Wave(22, (Kind.Courier, 4, 320, 14), (Kind.Shredder, 6, 185, 12)),
                Wave(24, (Kind.Nib, 7, 300, 15), (Kind.Stamper, 2, 710, 19), (Kind.Stapler, 3, 255, 14))
            ),
            Boss = Wave(60, (Kind.Bailiff, 1, 11000, 30)),
        };

    public static WaveConfiguration.Config Elites =>
        new() { Delay = 1, Waves = [Wave(15, (Kind.Sergeant, 1, 1400, 14)), Wave(15, (Kind.Chemist, 1, 2200, 16))] };

    /// <summary>
    /// The number of its wave stands over each enemy's head. It shows how strong he is, and who is left of which wave.
    /// </summary>
    private static List<WaveConfiguration.Wave> Numbered(params List<WaveConfiguration.Wave> waves)
    {
        for (var i = 0; i < waves.Count; i++)
            foreach (var enemy in waves[i].Enemies)
                enemy.DisplayLevel = i + 1;
        return waves;
    }

    private static WaveConfiguration.Wave Wave(
        int experience,
        params ReadOnlySpan<(Kind Kind, int Amount, int Health, int Damage)> staff
    )
    {
        var wave = new WaveConfiguration.Wave { Exp = experience };
        foreach (var (kind, amount, health, damage) in staff)
            wave.Enemies.Add(
                new()
                {
                    Index = (int)kind,
                    Amount = amount,
                    Health = health,
                    Damage = damage,
                    CurrencyDrop = kind switch
                    {
                        Kind.Sergeant or Kind.Chemist => EliteWage,
                        Kind.Bailiff => BossWage,
                        _ => Wage,
                    },
                }
            );
        return wave;
    }
}
