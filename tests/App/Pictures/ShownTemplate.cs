using System.Reflection;

namespace Torvik.App.Tests;

/// <summary>What kind of picture a template wants, found by what it is made of.</summary>
public sealed record ShownTemplate(string Kind, Template Build, IReadOnlyList<string> States)
{
    private static readonly float[] OneMoment = [.1f];
    private static readonly float[] MovingMoments = [.05f, .2f, .4f, .7f];

    /// <summary>What a sheet shows, from left to right.</summary>
    public float[] Moments => Kind is "characters" or "effects" ? MovingMoments : OneMoment;

    /// <returns>Null for templates without a face.</returns>
    public static ShownTemplate? Find(Registry.Entry entry)
    {
        using var game = new Game { LogErrors = false };
        var build = ((MethodInfo)entry.Member).CreateDelegate<Template>();
        var root = build();
        if (root.GetInChildren<Graphic>(inactive: true) is not null)
            return new("screens", build, []);
        if (root.GetInChildren<Animator>(inactive: true) is { Rig: not null, Controller: { } controller })
            return new("characters", build, [.. controller.StateNames]);
        if (root.GetInChildren<MeshRenderer>(inactive: true) is not null)
            return new("objects", build, []);
        return root.GetInChildren<Effect>(inactive: true) is null ? null : new("effects", build, []);
    }

    public void Arrange(Game game, string? state)
    {
        var root = Build();
        root.Active = true;
        if (Kind == "screens")
        {
            game.Scenes.Active.Add(root.Get<Canvas>() is null ? new GameObject("Canvas") { new Canvas(), root } : root);
            return;
        }

        Engine.Desktop.Stage.Show(game, [root], Kind == "effects" ? 3 : 0);
        if (state is not null)
            root.GetInChildren<Animator>()!.Play(state);
    }
}
