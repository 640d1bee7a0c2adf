/*
 * Follows one bot frame by frame and sums up how it spends its time. Write is to be called once a
 * frame with the time and the length of that frame; it adds to the totals, lets Watch compare the
 * bot with the frame before, and prints a line when the wish changes or has been quiet for long.
 * Sum prints the totals at the end.
 */
using System.Globalization;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>Writes down what a bot does, and counts actions that no person would do.</summary>
internal sealed class BotDiary(Bot bot, bool isSilent)
{
    private const float LongSilence = 10;
    private const float LongStand = 8;

    private readonly Dictionary<string, float> _seconds = [];
    private readonly PlayerFacade _player = bot.Need<PlayerFacade>();
    private string _last = "";
    private float _told;
    private int _changes;
    private int _faints;
    private bool _isDown;
    private float _idle;
    private Vector3 _stoodAt;
    private float _stood;
    private float _turning;
    /// <summary>
    /// Begins where the bot stands, so that the first frame doesn't look like a leap.
    /// </summary>
    private Vector3 _place = bot.Transform.Position;
    private float _yaw;

    private static string Nexuses =>
        string.Join(' ', NexusManager.Instance?.Nexuses.Select(static nexus => $"{nexus.Health.Percent:0.00}") ?? []);

    public void Write(float time, float seconds)
    {
        var thoughts = bot.Describe();
        // The text before the first digit is the wish. "dig 3.5" and "dig 3.4" are both "dig ", so
        // a changing number is no change of mind.
        var wish = string.Concat(thoughts.TakeWhile(static sign => !char.IsDigit(sign)));
        _seconds[wish] = _seconds.GetValueOrDefault(wish) + seconds;
        Watch(seconds);
        // Comes after the counting, so frames that print nothing still count. The same wish is
        // told again after 10 seconds.
        if (wish == _last && time - _told < LongSilence)
            return;

        _changes += wish == _last ? 0 : 1;
        (_last, _told) = (wish, time);
        // Mutes just the line below. Watch and Sum print for a silent diary too.
        if (isSilent)
            return;
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"  {time, 6:0.0} {thoughts, -70} {bot.Transform.Position.X:0.0},{bot.Transform.Position.Z:0.0} "
                    + $"health {bot.Health.Percent:0.00} ore {bot.Backpack.Count}/{bot.Backpack.Size} "
                    + $"odds {bot.Need<BotAttention>().Odds:0.00} sees {bot.EnemyDetector.AllDetected.Count} "
                    + $"tea {bot.HealPotionsLeft} money {bot.Need<SellAndUpgradeHelper>().Currency?.Value} "
                    + $"levels {bot.CombatUpgrade.Level} {bot.MiningUpgrade.Level} {_player.Control} {Nexuses}"
            )
        );
    }

    public void Sum() =>
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"  {_changes} changes of mind, {_faints} faints, {_idle:0} s without doing anything, "
                    + $"{_turning:0} s turning on the spot"
            )
                + "; "
                + string.Join(", ", _seconds.OrderByDescending(static one => one.Value).Select(Describe))
        );

    private static string Describe(KeyValuePair<string, float> one) =>
        string.Create(CultureInfo.InvariantCulture, $"{one.Key} {one.Value:0} s");

    private void Watch(float seconds)
    {
        // Counts the moment of falling, not each frame spent down.
        if (bot.Health.IsDead && !_isDown)
            _faints++;
        _isDown = bot.Health.IsDead;
        // Needs the place and direction of the last frame, so it has to come before they are
        // overwritten. The length of the frame must be above zero.
        var speed = Vectors.FlatDistance(bot.Transform.Position, _place) / seconds;
        var forward = bot.Transform.Forward;
        var yaw = MathF.Atan2(forward.X, forward.Z);
        // The remainder takes the short way round: from 3.1 to -3.1 is a turn of about 0.08, not
        // 6.2.
        var turn = MathF.Abs(MathF.IEEERemainder(yaw - _yaw, MathF.Tau)) / seconds;
        (_place, _yaw) = (bot.Transform.Position, yaw);
        // Standing means staying within 1 unit of the same spot, so small steps don't reset it.
        // Being down or attacking does. After a message the count starts again, so the next one
        // needs another 8 seconds.
        if (_isDown || _player.IsAttacking || Vectors.FlatDistance(_stoodAt, _place) > 1)
            (_stoodAt, _stood) = (_place, 0);
        else if ((_stood += seconds) > LongStand)
        {
            Console.WriteLine($"  stands about at {_place.X:0.0},{_place.Z:0.0}: {bot.Describe()}, {bot.BotState}");
            _stood = 0;
        }
        if (_isDown || speed > .5f || _player.IsAttacking)
            return;
        // Turning is counted within the idle time, not beside it: the bot is slow, doesn't attack,
        // and turns by more than 2 radians a second.
        _idle += seconds;
        if (turn > 2)
            _turning += seconds;
    }
}
