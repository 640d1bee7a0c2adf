using Oskel;

namespace Torvik.Ui;

/// <summary>
/// Shows one <see cref="Tutorial"/> at a time. Its button comes once the player has had time to read.
/// </summary>
public sealed class TutorialPopup : WindowSingleton<TutorialPopup>
{
    private const float SecondsToFade = .5f;

    private readonly Dictionary<Tutorial, GameObject> _contents = [];
    private Tutorial? _shown;
    private Action? _completed;

    /// <summary>The object to which the content of each tutorial is added.</summary>
    public required GameObject Place { get; init; }

    public required Button GotItButton { get; init; }

    /// <summary>The group of the button.</summary>
    public required CanvasGroup GotItGroup { get; init; }

    /// <summary>Shows a tutorial to a player who hasn't seen it yet.</summary>
    /// <param name="completed">Called when it is closed, or at once if there is nothing to show.</param>
    public static void ShowOnce(WindowConfig window, Tutorial tutorial, Action? completed = null)
    {
        if (tutorial.WasShown)
            completed?.Invoke();
        else
            Show(window, tutorial, completed);
    }

    public static void Show(WindowConfig window, Tutorial tutorial, Action? completed = null)
    {
        var popup = window.GetWindow<TutorialPopup>()!;
        popup.Fill(tutorial);
        popup._completed = completed;
        window.Show();
        tutorial.WasShown = true;
    }

    protected override void Init() => GotItButton.Clicked.Add(Hide);

    protected override void OnShow()
    {
        (GotItGroup.Alpha, GotItGroup.IsInteractable) = (0, false);
        CancelCalls();
        Later(_shown!.GotItButtonDelay, FadeIn, real: true);
    }

    /// <summary>Mutes the game once the window has opened, so that the player can read in silence.</summary>
    protected override void OnShown() => SoundsController.Instance.Muted = true;

    protected override void OnHide()
    {
        SoundsController.Instance.Muted = false;
        var completed = _completed;
        _completed = null;
        completed?.Invoke();
    }

    private void FadeIn() =>
        GotItGroup
            .FadeTo(1, SecondsToFade)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => GotItGroup.IsInteractable = true);

    private void Fill(Tutorial tutorial)
    {
        _shown = tutorial;
        if (!_contents.ContainsKey(tutorial))
            Place.Add(_contents[tutorial] = tutorial.Content());
        foreach (var (whose, content) in _contents)
            content.Active = whose == tutorial;
    }
}
