using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// How strong the night is. <c>bench ClosingTimeNights</c> plays it; a remote text in the same form may replace it.
/// </summary>
static class ClosingTimeNumbers
{
    private const int SecondsBetweenWaves = 34;

    /// <summary>What a clerk is worth, in tokens.</summary>
    private const int Wage = 4;
    private const int EliteWage = 90;
    private const int BossWage = 100;

    /// <summary>In the order of the fights' kinds.</summary>
    private enum Kind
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

    /// <summary>New ones each time; a wave that is mostly one kind can be recognised from afar.</summary>
    public static CooperationWaveFactory.WavesConfig Waves =>
        new()
        {
            Delay = SecondsBetweenWaves,
            Waves =
            [
                Wave(6, (Kind.Nib, 4, 60, 8)),
                Wave(8, (Kind.Damp, 5, 70, 9)),
                Wave(10, (Kind.Stapler, 5, 80, 10)),
                Wave(12, (Kind.Nib, 8, 100, 11)),
                Wave(20, (Kind.Stamper, 3, 320, 14)),
                Wave(14, (Kind.Shredder, 10, 110, 12)),
                Wave(16, (Kind.Nib, 6, 170, 14), (Kind.Stapler, 4, 150, 14)),
                Wave(18, (Kind.Damp, 10, 200, 15)),
                Wave(30, (Kind.Stamper, 4, 520, 20), (Kind.Nib, 4, 220, 16)),
                Wave(20, (Kind.Stapler, 9, 230, 17)),
                Wave(22, (Kind.Courier, 6, 330, 18), (Kind.Shredder, 6, 200, 16)),
                Wave(24, (Kind.Nib, 8, 330, 20), (Kind.Stamper, 3, 700, 24), (Kind.Stapler, 4, 280, 18)),
            ],
            Boss = Wave(60, (Kind.Bailiff, 1, 14000, 30)),
        };

    public static WaveConfiguration.Config Elites =>
        new() { Delay = 1, Waves = [Wave(15, (Kind.Sergeant, 1, 1400, 14)), Wave(15, (Kind.Chemist, 1, 2200, 16))] };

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
                    CurrencyDrop =
                        kind == Kind.Bailiff ? BossWage
                        : kind >= Kind.Sergeant ? EliteWage
                        : Wage,
                }
            );
        return wave;
    }
}
