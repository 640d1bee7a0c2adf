using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses.Tests;

/// <summary>
/// What a player knows of a boss. A blow that has never struck one is read late; the first that hurts is a lesson, and after a
/// few of them one moves before one thinks.
/// </summary>
internal sealed class Lessons
{
    /// <summary>As often one has to be struck until one has mastered something.</summary>
    private const int Mastery = 3;

    private readonly Dictionary<string, int> _strikes = [];

    /// <summary>0 at the first meeting, 1 when it is mastered.</summary>
    public float Knows(SpecialAttack? attack) =>
        attack is null ? 1 : Math.Min(_strikes.GetValueOrDefault(NameOf(attack)), Mastery) / (float)Mastery;

    public void Learn(SpecialAttack attack) =>
        _strikes[NameOf(attack)] = _strikes.GetValueOrDefault(NameOf(attack)) + 1;

    /// <summary>The same in each fight. Two variants of one thing are one lesson.</summary>
    private static string NameOf(SpecialAttack attack) =>
        attack is BlowAttack blow ? blow.Movement
        : attack is VolleyAttack volley ? volley.Movement
        : attack.GetType().Name;
}
