using System.Reflection;
using Engine.Desktop;
using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.Places;

namespace Torvik.App.Tests;

/// <summary>Shows movements on the figure that they are made for.</summary>
public static class ClipSheet
{
    private static readonly Performer Player = new(
        Digger.Rig,
        Digger.Body,
        Digger.Helmet,
        Digger.Waistcoat,
        Digger.Boots,
        Digger.Backpack,
        Pickaxes.HandMeDown
    );

    private static readonly Performer Clerk = new(Nib.Body.Rig, Nib.Body.Model);
    private static readonly Performer Rat = new(Clerks.Shredder.Rig, Clerks.Shredder.Model);
    private static readonly Performer Puddle = new(Clerks.Damp.Rig, Clerks.Damp.Model);
    private static readonly Performer Bailiff = new(Knell.Body.Rig, Knell.Body.Model, Knell.Scythe);

    private static readonly Performer Guard = new(CrownMachines.SleepingGuard.Rig, CrownMachines.SleepingGuard.Model);

    public static IEnumerable<(string Name, Clip Clip)> FindAll(Assembly content) =>
        from type in content.GetTypes()
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where field.FieldType == typeof(Clip)
        let clip = (Clip)field.GetValue(null)!
        where !clip.MovesObjects
        select ($"{type.Name}.{field.Name}", clip);

    public static void Arrange(Game game, string name, Clip clip)
    {
        var performer = Cast(name);
        var figure = new GameObject("Figure", turn: new(0, 35, 0))
        {
            new Animator
            {
                Rig = performer.Rig,
                Controller = new() { ["Clip"] = new(clip) },
            },
        };
        foreach (var part in performer.Parts)
            figure.Add(new SkinnedRenderer { Model = part, Tint = Color.Hex(0x2FA6A0) });
        Stage.Show(game, [figure], radius: performer.Parts[0].Get(Detail.High).Max.Y * .75f, pitch: 20);
    }

    private static Performer Cast(string name) =>
        name.Split('.') switch
        {
            [nameof(KnellClips), _] => Bailiff,
            [nameof(SleepingGuardClips), _] => Guard,
            [nameof(ClerkClips), nameof(ClerkClips.Bite)] => Rat,
            [nameof(ClerkClips), var clip] => clip.StartsWith("Puddle", StringComparison.Ordinal) ? Puddle : Clerk,
            _ => ClipActor.Find(name) is { } actor ? new(actor.Rig, [.. actor.Parts]) : Player,
        };

    private sealed record Performer(Rig Rig, params Model[] Parts);
}
