using Device;

namespace Torvik.Privacy;

/// <summary>
/// Brings the page with the questions and takes it away. At the first start it lies over the loading page, so that answering
/// costs no time: the game loads behind it.
/// </summary>
/// <param name="opening">Done as soon as the page may be seen.</param>
public sealed class FirstQuestionsDesk(Task opening) : IPrivacyPage
{
    public const string TemplateKey = "First Questions";

    private const float FadeSeconds = 0.25f;

    /// <summary>Until the player has seen it. Whoever still clicks to get past the logo has answered nothing with that.</summary>
    private const float SecondsToSee = 1;

    private FirstQuestionsHost? _page;

    /// <summary>Whoever begins something that the player should not miss waits for this. The game stands still meanwhile.</summary>
    public static async Task WaitUntilFree()
    {
        if (Handset.Current.Privacy.Page is not FirstQuestionsDesk { _page: { } page })
            return;

        using var stillness = Time.RequestScale(0);
        await Frames.Until(() => !page.Exists());
    }

    public async Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout)
    {
        await opening;
        _page = Registry.Template(TemplateKey).Spawn<FirstQuestionsHost>();
        Game.Current.Scenes.Keep(_page.GameObject);
        var group = _page.Need<CanvasGroup>();
        group.Alpha = 0;
        Open(group).Forget();
        try
        {
            _page.Get<IQuestionsPlace>()?.Lay(layout);
            return await _page.AskAsync(known, leastAge);
        }
        finally
        {
            var page = _page;
            _page = null;
            if (page.Exists())
                Fade(group, 0, page.GameObject.Destroy);
        }
    }

    private static async Task Open(CanvasGroup page)
    {
        page.IsInteractable = false;
        Fade(page, 1);
        await Frames.RealSeconds(SecondsToSee);
        // A slow machine may have shown nothing yet, and nobody can take the answer back.
        await Frames.Until(static () => !InputState.Current.Clicks.IsGoingOn);
        page.IsInteractable = true;
    }

    private static void Fade(CanvasGroup page, float alpha, Action? done = null) =>
        page.FadeTo(alpha, FadeSeconds).SetUpdate(isIndependentUpdate: true).OnComplete(() => done?.Invoke());
}
