using Oskel;

namespace Torvik.Enemies;

/// <summary>
/// Lets an enemy say something now and then while it fights. The longer it has been silent, the likelier it speaks.
/// </summary>
public sealed class EnemyRandomTalkSounds : Component
{
    private const float Impatience = .1f;

    /// <summary>
    /// The most voices within two seconds, of all enemies together. A crowd would drown everything else.
    /// </summary>
    private const int MostVoices = 6;
    private const float SecondsOfVoice = 2;

    private static readonly PerGame<Queue<double>> Heard = new(static () => new());

    private Enemy _enemy = null!;
    private float _chance;

    public required OskelSoundSourceCompatibilityWrapper Talk { get; init; }

    /// <summary>The chance to speak at each try, from 0 to 1.</summary>
    public float TalkChance { get; init; } = .1f;

    /// <summary>Seconds between two tries.</summary>
    public float TalkDelay { get; init; } = 3.5f;

    protected override void OnCreate() => _enemy = Need<Enemy>();

    protected override void OnEnable()
    {
        _chance = TalkChance;
        Every(TalkDelay, TryTalk);
    }

    private void TryTalk()
    {
        if (!_enemy.IsFighting || _enemy.IsStunned)
            return;

        if (!Dice.Happens(_chance))
        {
            _chance += Impatience;
            return;
        }
        _chance = TalkChance;
        if (IsRoomForVoice())
            Talk.PlaySound();
    }

    private static bool IsRoomForVoice()
    {
        var heard = Heard.Value;
        while (heard.TryPeek(out var then) && then <= Time.Now - SecondsOfVoice)
            heard.Dequeue();
        if (heard.Count >= MostVoices)
            return false;
        heard.Enqueue(Time.Now);
        return true;
    }
}
