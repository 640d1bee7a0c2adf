/*
 * Each test draws its subjects in a booth and hands them to Check, which saves a sheet and
 * compares its pictures with one taken without the subject. Check only collects failures, so one
 * bad subject does not stop the rest, and Finish must come last to report them. The subjects come
 * from ContentModels, ControlPage, the template registry and ClipSheet.
 */
using System.Reflection;
using Engine.Desktop;
using Torvik.Content.Models;
using Xunit.Abstractions;

namespace Torvik.App.Tests;

/// <summary>
/// Draws everything visible that content offers, and keeps the pictures in artifacts/pictures. Set PICTURES to a part
/// of a name to draw only that, larger.
/// </summary>
[Collection("Pictures")]
public sealed class PictureTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>The number of changed pixels from which on something counts as a picture.</summary>
    private const int FewestPixels = 60;

    /// <summary>
    /// Null draws everything. A value such as "stoker" also matches "StokerClips.Heave", since case
    /// does not count.
    /// </summary>
    private static readonly string? Wanted = Environment.GetEnvironmentVariable("PICTURES");

    public static TheoryData<TemplateKind> Kinds => [.. Enum.GetValues<TemplateKind>()];

    /// <summary>Shadows for a large window would cost most of the time of a small picture.</summary>
    private readonly PictureBooth _booth = Wanted is null ? new(320, 240) { Quality = Quality.Medium } : new(960, 720);
    /// <summary>
    /// The test framework makes a new object for each test, so tests do not share failures or the
    /// booth.
    /// </summary>
    private readonly List<string> _failures = [];
    private readonly Assembly _content = typeof(Paints).Assembly;

    public void Dispose() => _booth.Dispose();

    [Fact]
    public void EveryModelCanBeSeen()
    {
        // The bare stage, so that only what is put on it counts as a change.
        var empty = Take(_ => [])[0];
        foreach (var (name, models) in ContentModels.FindAll(_content))
            if (models.Count > 0)
                Check("models", name, empty, () => Take(_ => ModelRows.Arrange(models)));
        Finish();
    }

    [Fact]
    public void EveryControlCanBeSeen()
    {
        // The page is added without a stage, so it is compared with a bare booth.
        var dark = _booth.Take(_ => { }, 0)[0];
        Check("screens", "Controls", dark, () => _booth.Take(game => game.Scenes.Active.Add(ControlPage.Build()), .1f));
        Finish();
    }

    /// <summary>Each kind is a test of its own, because a slow machine takes minutes for one.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void EveryTemplateCanBeSeen(TemplateKind kind)
    {
        Registry.Use(_content);
        // The picture to compare with must have the same surroundings as the template, or these
        // alone would count as changes.
        var empty = kind == TemplateKind.Screens ? _booth.Take(_ => { }, 0)[0] : Take(_ => [])[0];
        foreach (var entry in Registry.All.AllTemplates)
        {
            if (entry.Member.IsDefined(typeof(UnseenAttribute)))
                continue;
            if (ShownTemplate.Find(entry) is not { } template || template.Kind != kind)
                continue;

            // A template without states takes one round with an empty name, which leaves the key
            // bare and reaches Arrange as null.
            foreach (var state in template.States.Count > 0 ? template.States : [""])
            {
                var name = state.Length > 0 ? $"{entry.FullKey}.{state}" : entry.FullKey;
                Check(
                    $"{kind}".ToLowerInvariant(),
                    name,
                    empty,
                    () => _booth.Take(game => template.Arrange(game, state.Length > 0 ? state : null), template.Moments)
                );
            }
        }
        Finish();
    }

    [Fact]
    public void EveryClipCanBeSeen()
    {
        var empty = Take(_ => [])[0];
        foreach (var (name, clip) in ClipSheet.FindAll(_content))
        {
            // Parts of the clip's length: for a clip of 2 seconds, .02 and .98 become .04 and
            // 1.96, just inside both ends.
            float[] moments = [.02f, .2f, .4f, .6f, .8f, .98f];
            Check(
                "clips",
                name,
                empty,
                () => _booth.Take(game => ClipSheet.Arrange(game, name, clip), Times(clip, moments))
            );
        }
        Finish();
    }

    private static float[] Times(Clip clip, float[] parts) => [.. parts.Select(part => part * clip.Length)];

    private IReadOnlyList<BoothPicture> Take(Func<Game, IEnumerable<GameObject>> build) =>
        _booth.Take(game => Stage.Show(game, build(game)), 0);

    private void Check(string kind, string name, BoothPicture empty, Func<IReadOnlyList<BoothPicture>> take)
    {
        if (Wanted is not null && !name.Contains(Wanted, StringComparison.OrdinalIgnoreCase))
            return;

        try
        {
            var pictures = take();
            BoothPicture.SaveSheet(Path.Combine(PictureFolder.Path, kind, name + ".png"), pictures);
            // The sheet is already saved, so a failure can be looked at. One picture with 60
            // changed pixels is enough, so a clip may be out of sight at some moments.
            if (pictures.All(picture => picture.CountChanges(empty) < FewestPixels))
                _failures.Add($"{kind}/{name}: nothing to be seen");
        }
        catch (Exception error)
        {
            // An error counts as a failure of this name alone, and the next one is still drawn.
            _failures.Add($"{kind}/{name}: {error.GetBaseException().Message}");
        }
    }

    private void Finish()
    {
        output.WriteLine($"Pictures are in {PictureFolder.Path}");
        Assert.True(_failures.Count == 0, string.Join('\n', _failures));
    }
}
