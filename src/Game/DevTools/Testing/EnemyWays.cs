/*
 * Adds a line and a NavmeshDrawPath to enemies that have a NavAgent. Show creates or destroys the
 * one object that does this, and a loop on it searches again every half second, so enemies that
 * appear later are marked too. Destroying the object takes the additions off again.
 */
using Torvik.Enemies;
using Velmora.DevMode;

namespace Torvik.DevTools.Testing;

/// <summary>Shows testers where each enemy is going.</summary>
public sealed class EnemyWays : Component
{
    private const float SecondsBetweenLooks = .5f;

    private static readonly Color Way = Color.Hex(0xFF5A4A).WithAlpha(.7f);

    private readonly List<GameObject> _marked = [];

    [DebugWindowProperty("Show enemies' ways")]
    public static void Show(bool isShown = false)
    {
        // The scene itself tells whether the ways are shown, so a repeated true adds no second
        // object.
        var ways = Game.Current.Scenes.Find<EnemyWays>();
        if (isShown && ways is null)
            Game.Current.Scenes.Active.Add(new GameObject("Enemies' ways") { new EnemyWays() });
        else if (!isShown)
            ways?.GameObject.Destroy();
    }

    protected override void OnStart() => Run(Look());

    protected override void OnDestroy()
    {
        // Enemies destroyed since they were marked are still in the list and must be skipped.
        foreach (var enemy in _marked.Where(static enemy => enemy.Exists()))
        {
            enemy.Get<NavmeshDrawPath>()?.Destroy();
            enemy.Get<Line>()?.Destroy();
        }
    }

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            foreach (var enemy in Game.Current.Scenes.FindAll<Enemy>())
            {
                // A NavmeshDrawPath doubles as the sign that an enemy is done, which keeps later
                // rounds from adding a second line.
                if (enemy.Get<NavAgent>() is null || enemy.Get<NavmeshDrawPath>() is not null)
                    continue;
                enemy.GameObject.Add(
                    new Line
                    {
                        InWorld = true,
                        Color = Way,
                        Width = .08f,
                    }
                );
                enemy.GameObject.Add(new NavmeshDrawPath());
                _marked.Add(enemy.GameObject);
            }
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
