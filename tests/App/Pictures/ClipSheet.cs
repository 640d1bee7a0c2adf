/*
 * Finds the clips of an assembly by reflection and stages one of them on a figure. The name from
 * FindAll goes back into Arrange, where its part before the dot chooses who plays the clip.
 */
using System.Reflection;
using Engine.Desktop;
using Torvik.Content.Models;

namespace Torvik.App.Tests;

/// <summary>Shows movements on the figure that they are made for.</summary>
public static class ClipSheet
{
    /// <summary>
    /// Plays a clip whose class name matches no figure.
    /// </summary>
    private static readonly ClipActor Player = new(
        Digger.Rig,
        [Digger.Body, Digger.Helmet, Digger.Waistcoat, Digger.Boots, Digger.Backpack, Pickaxes.HandMeDown]
    );

    public static IEnumerable<(string Name, Clip Clip)> FindAll(Assembly content) =>
        from type in content.GetTypes()
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where field.FieldType == typeof(Clip)
        let clip = (Clip)field.GetValue(null)!
        where !clip.MovesObjects
        select ($"{type.Name}.{field.Name}", clip);

    public static void Arrange(Game game, string name, Clip clip)
    {
        var actor = ClipActor.Find(name) ?? Player;
        var figure = new GameObject("Figure", turn: new(0, 35, 0))
        {
            new Animator
            {
                Rig = actor.Rig,
                Controller = new() { ["Clip"] = new(clip) },
            },
        };
        foreach (var part in actor.Parts)
            figure.Add(new SkinnedRenderer { Model = part, Tint = Color.Hex(0x2FA6A0) });
        // The view is sized by the first part, so the body must lead the list: one that reaches up
        // to 2 gives a radius of 1.5.
        Stage.Show(game, [figure], radius: actor.Parts[0].Get(Detail.High).Max.Y * .75f, pitch: 20);
    }
}
