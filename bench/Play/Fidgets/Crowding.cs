using Torvik.Caves;
using Torvik.Hero;
using Torvik.Mining;

namespace Bench.Play;

/// <summary>Counts the objects each time the player comes home, to find those that are left over.</summary>
internal sealed class Crowding
{
    /// <summary>How many returns in a row must each add more objects.</summary>
    private const int Returns = 4;

    private readonly List<Dictionary<string, int>> _counts = [];

    public void Clear() => _counts.Clear();

    public void Count(Game game) =>
        _counts.Add(
            game.Scenes.FindAll<Component>()
                // His backpack may be fuller each time, and the last cave larger.
                .Where(static one =>
                    one.GetInParents<ResourceFlying>(inactive: true) is null || one.GetInParents<PlayerFacade>() is null
                )
                .Where(static one => one is CaveModel || one.GetInParents<CaveModel>(inactive: true) is null)
                .CountBy(static one => $"{one.GetType().Name} in {one.GameObject.Path.Split('/')[0]}")
                .ToDictionary()
        );

    public IEnumerable<string> Find() =>
        _counts.Count < Returns
            ? []
            : _counts[^1]
                .Keys.Where(kind =>
                    _counts.TakeLast(Returns).Select(count => count.GetValueOrDefault(kind)).ToList() is var last
                    && last.Zip(last.Skip(1)).All(static pair => pair.First < pair.Second)
                )
                .Select(kind => $"{kind}: {string.Join(", ", _counts.Select(count => count.GetValueOrDefault(kind)))}");
}
