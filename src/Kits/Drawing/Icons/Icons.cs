using System.Collections.Frozen;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kits;

/// <summary>
/// All icons of the game. Those here are shared. Others belong to the content class that they are named after. Each is
/// readable from 24 pixels on. Texts use them as &lt;sprite=coin&gt;.
/// </summary>
public static partial class Icons
{
    private static readonly Lazy<FrozenDictionary<string, Sprite>> ByName = new(() =>
        typeof(Icons)
            .GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(property => property.PropertyType == typeof(Sprite))
            .ToFrozenDictionary(
                property => property.Name,
                property => (Sprite)property.GetValue(null)!,
                StringComparer.OrdinalIgnoreCase
            )
    );

    public static IEnumerable<Sprite> All =>
        ByName.Value.Values.Concat(Registry.All.AllIcons).OrderBy(icon => icon.Name, StringComparer.Ordinal);

    /// <summary>The icons for texts that have none of their own.</summary>
    public static IIconSet Set { get; } = new NamedIcons();

    /// <param name="name">
    /// The name of the property or the content class, such as "nest_egg". Case and underscores don't matter.
    /// </param>
    public static Sprite Get(string name) =>
        Find(name) ?? throw new ArgumentException($"There is no icon '{name}'.", nameof(name));

    public static Sprite? Find(string name)
    {
        var key = name.Replace("_", "");
        return ByName.Value.GetValueOrDefault(key) ?? Registry.Icon(key);
    }

    /// <param name="draw">Draws the icon in a box of 100 by 100.</param>
    public static Sprite Draw(Action<Pen> draw, [CallerMemberName] string name = "") =>
        new()
        {
            Name = name,
            Size = new Vector2(100),
            Bleed = 6,
            Paint = canvas =>
            {
                var pen = new Pen(canvas);
                draw(pen);
                pen.Finish();
            },
        };

    private sealed class NamedIcons : IIconSet
    {
        public Sprite? Find(string nameOrNumber) => Icons.Find(nameOrNumber);
    }
}
