using System.Reflection;
using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.App.Tests;

public enum TemplateKind
{
    Characters,
    Effects,
    Objects,
    Screens,
}

/// <summary>A template and the kind of picture that suits it, which follows from its components.</summary>
public sealed record ShownTemplate(TemplateKind Kind, Template Build, IReadOnlyList<string> States)
{
    private static readonly float[] OneMoment = [.1f];

    /// <summary>The moment when everything has come in.</summary>
    private static readonly float[] LateMoment = [.9f];
    private static readonly float[] MovingMoments = [.05f, .2f, .4f, .7f];

    /// <summary>The moments that a sheet shows, from left to right.</summary>
    public float[] Moments =>
        Kind switch
        {
            TemplateKind.Characters or TemplateKind.Effects => MovingMoments,
            TemplateKind.Screens => LateMoment,
            _ => OneMoment,
        };

    /// <returns>Null for templates that nobody can see.</returns>
    public static ShownTemplate? Find(Registry.Entry entry)
    {
        using var game = new Game { LogErrors = false };
        var build = ((MethodInfo)entry.Member).CreateDelegate<Template>();
        var root = build();
        var isBody = root.GetInChildren<MeshRenderer>(inactive: true) is not null;
        if (!isBody && root.GetInChildren<Graphic>(inactive: true) is not null)
            return new(TemplateKind.Screens, build, []);
        var animators = root.GetAllInChildren<Animator>(inactive: true);
        if (animators.FirstOrDefault(one => IsShown(one, root)) is { Rig: not null, Controller: { } controller })
            return new(TemplateKind.Characters, build, [.. controller.StateNames]);
        if (isBody)
            return new(TemplateKind.Objects, build, []);
        return root.GetInChildren<Effect>(inactive: true) is null ? null : new(TemplateKind.Effects, build, []);
    }

    /// <summary>
    /// Whether the part is visible. Parts that wait inside for their moment don't say what the template is about.
    /// </summary>
    private static bool IsShown(Component part, GameObject root)
    {
        for (var at = part.Transform; at != root.Transform; at = at.Parent!)
            if (!at.GameObject.Active)
                return false;
        return true;
    }

    public void Arrange(Game game, string? state)
    {
        PictureStart.Prepare();
        var root = Build();
        root.Active = true;
        if (Kind == TemplateKind.Screens)
        {
            game.Scenes.Active.Add(root.Get<Canvas>() is null ? new GameObject("Canvas") { new Canvas(), root } : root);
            // Windows wait to be shown, other screens for their mode, and some parts for the right place.
            root.Get<UiAnimation>()?.ShowNow();
            if (root.GetInChildren<UiAnimStateToggler>(inactive: true) is { ShowStates: [var mode, ..] })
                mode.ResetToState();
            foreach (var part in root.GetAllInChildren<ShownWhile>(inactive: true))
            {
                part.Shown.Active = true;
                part.Destroy();
            }
            return;
        }

        Engine.Desktop.Stage.Show(game, [root], Kind == TemplateKind.Effects ? 2 : 0);
        // Bursts and explosions wait for their moment.
        foreach (var particles in root.GetAllInChildren<ParticleSystem>(inactive: true))
            if (Kind == TemplateKind.Effects && !particles.IsPlaying)
                particles.Play();
        if (state is not null)
            root.GetInChildren<Animator>()!.Play(state);
    }
}
