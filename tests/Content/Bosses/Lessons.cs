using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses.Tests;

/// <summary>
/// What a player knows of a boss. He is late at an attack that has never struck him. The first one that hurts is a
/// lesson, and after a few of them he moves in time.
/// </summary>
internal sealed class Lessons
{
    /// <summary>How often an attack has to strike a player until he has mastered it.</summary>
    private const int Mastery = 3;

    private readonly Dictionary<string, int> _strikes = [];

    /// <summary>How well the player knows an attack: 0 at the first meeting, 1 when he has mastered it.</summary>
    public float Knows(SpecialAttack? attack) =>
        attack is null ? 1 : Math.Min(_strikes.GetValueOrDefault(NameOf(attack)), Mastery) / (float)Mastery;

    public void Learn(SpecialAttack attack) =>
        _strikes[NameOf(attack)] = _strikes.GetValueOrDefault(NameOf(attack)) + 1;

    /// <summary>The name is the same in each fight. Two variants of one attack are one lesson.</summary>
    private static string NameOf(SpecialAttack attack) =>
        attack is BlowAttack blow ? blow.Movement
        : attack is VolleyAttack volley ? volley.Movement
        : attack.GetType().Name;
}
