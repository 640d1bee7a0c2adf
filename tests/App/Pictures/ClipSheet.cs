using System.Reflection;
using Engine.Desktop;
using Torvik.Content.Models;

namespace Torvik.App.Tests;

/// <summary>Shows movements on the player's figure, which shares its joints with all others.</summary>
public static class ClipSheet
{
    private static readonly Model[] Parts =
    [
        Digger.Body,
        Digger.Helmet,
        Digger.Waistcoat,
        Digger.Boots,
        Digger.Backpack,
        Pickaxes.HandMeDown,
    ];

    public static IEnumerable<(string Name, Clip Clip)> FindAll(Assembly content) =>
        from type in content.GetTypes()
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where field.FieldType == typeof(Clip)
        select ($"{type.Name}.{field.Name}", (Clip)field.GetValue(null)!);

    public static void Arrange(Game game, Clip clip)
    {
        var figure = new GameObject("Figure", turn: new(0, 35, 0))
        {
            new Animator
            {
                Rig = Digger.Rig,
                Controller = new() { ["Clip"] = new(clip) },
            },
        };
        foreach (var part in Parts)
            figure.Add(new SkinnedRenderer { Model = part, Tint = Color.Hex(0x2FA6A0) });
        Stage.Show(game, [figure], radius: 2.3f, pitch: 20);
    }
}
