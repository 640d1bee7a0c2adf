using System.Collections.Frozen;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kits;

/// <summary>All icons of the game. Each is readable from 24 pixels up; texts take them as &lt;sprite=coin&gt;.</summary>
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

    public static IEnumerable<Sprite> All => ByName.Value.Values.OrderBy(icon => icon.Name, StringComparer.Ordinal);

    /// <summary>For texts without icons of their own.</summary>
    public static IIconSet Set { get; } = new NamedIcons();

    /// <param name="name">Like the property, in any case, with or without underscores: "nest_egg".</param>
    public static Sprite Get(string name) =>
        Find(name) ?? throw new ArgumentException($"There is no icon '{name}'.", nameof(name));

    public static Sprite? Find(string name) => ByName.Value.GetValueOrDefault(name.Replace("_", ""));

    private static Sprite Draw(Action<Pen> draw, [CallerMemberName] string name = "") =>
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
