using Torvik.Boot;
using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Hero;
using Torvik.Privacy;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Guidance;

/// <summary>
/// A letter, which is the very first thing that a player sees, while the first cave loads behind it. Then he sees his
/// digger's face, in the light of the lamp. Any key or click puts the letter away.
/// </summary>
public sealed class OpeningLetter : MonoSingleton<OpeningLetter>
{
    private const float SecondsToFade = .5f;
    private const float SecondsToClear = .4f;

    /// <summary>World units after which the player has set out, and isn't shown his face any more.</summary>
    private const float SetOut = .5f;

    private readonly IDataProperty<bool> _isRead = DataSaveManager.Instance.GetProperty("opening_letter_read", false);

    /// <summary>
    /// True while the player is asked which progress to use. That question lies below the letter, and time stands still
    /// until it is answered.
    /// </summary>
    private static bool IsMergeAsked => SaveMergeWindow.Instance?.IsActive == true;

    public required CanvasGroup Letter { get; init; }

    /// <summary>The scene with the player's face, which is beside him.</summary>
    public required Cutscene Face { get; init; }

    /// <summary>Seconds after which the letter goes by itself.</summary>
    public float SecondsToRead { get; set; } = 3.6f;

    /// <summary>Shows the letter, once. Call it when the load of the first cave begins.</summary>
    public void Open()
    {
        if (!_isRead.Value)
            Run(Show());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Letter.GameObject.Active = false;
    }

    private IEnumerator<Wait> Show()
    {
        // Clicks that answer the first questions are not meant for the letter.
        var questions = FirstQuestionsDesk.WaitUntilFree();
        yield return Wait.Until(() => questions.IsCompleted && !IsMergeAsked);
        Letter.Alpha = 1;
        Letter.GameObject.Active = true;
        var end = Time.Now + SecondsToRead;
        yield return Wait.Until(() => Time.Now > end || IsPutAway() || IsMergeAsked);
        _isRead.Value = true;
        // A new machine is measured at this time, under a cover that would hide the face.
        yield return Wait.Until(static () =>
            !CaveLoader.IsLoading && LoadingPage.Instance?.IsActive != true && !WaitingScreen.IsShown
        );
        if (PlayerFacade.Instance is { } player && IsAtStart(player))
        {
            Face.Transform.Position = player.Transform.Position;
            Face.Transform.Rotation = player.Transform.Rotation;
            Face.Play();
            // The letter waits until the buttons round the picture are gone: they would shine through it.
            yield return Wait.RealSeconds(SecondsToClear);
        }
        Letter
            .FadeTo(0, SecondsToFade)
            .SetUpdate(isIndependentUpdate: true)
            .OnComplete(() => Letter.GameObject.Active = false);
    }

    private static bool IsPutAway()
    {
        var input = InputState.Current;
        return input.WasConfirmPressed || input.WasBackPressed || input.Pointer.WasPressed;
    }

    private static bool IsAtStart(PlayerFacade player) =>
        !player.Control.IsLocked
        && WayPointsRoot.Instance?.FirstWaypoint is { } start
        && Vectors.FlatDistance(start.GetSpawnPoint(), player.Transform.Position) < SetOut;
}
