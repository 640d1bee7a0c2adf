using Device;
using Torvik.Ui;

namespace Torvik.Privacy;

/// <summary>Leads the player through the questions of the page beside it.</summary>
public sealed class FirstQuestionsHost : Component
{
    private readonly TaskCompletionSource<PrivacyAnswers?> _answer = new();
    private int _leastAge;

    public required Page<FirstQuestions, FirstAnswer> Page { get; init; }
    public required IReadOnlyList<PrivacyChoice> Choices { get; init; }

    /// <returns>The answers; null if the player has left without any.</returns>
    public Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge)
    {
        _leastAge = leastAge;
        // A player who was too young, or may have been, is asked again how old he is.
        var age = known?.Age.IsAtLeast(leastAge) == true ? known.Age : (AgeGroup?)null;
        Page.Show(
            new(age, [.. Choices.Select(one => one with { IsAllowed = known?.Allowed.Contains(one.Id) == true })])
            {
                Ages = AgeGroups.For(leastAge),
            }
        );
        return _answer.Task;
    }

    protected override void OnEnable() => Page.Wished += OnWished;

    protected override void OnDisable()
    {
        Page.Wished -= OnWished;
        Leave();
    }

    protected override void OnFrame()
    {
        // On its first question the page itself has nothing to go back to.
        if (Page.Shown is { Age: null } && InputState.Current.WasBackPressed)
            Leave();
    }

    private void Leave() => _answer.TrySetResult(null);

    private void OnWished(FirstAnswer answer)
    {
        var asked = Page.Shown!.After(answer);
        if (answer is FirstAnswer.Age { Group: var group } && group.IsAtLeast(_leastAge) == false)
            _answer.TrySetResult(new PrivacyAnswers(group, []));
        else if (answer is FirstAnswer.Begin)
            _answer.TrySetResult(
                new PrivacyAnswers(
                    asked.Age!.Value,
                    [.. asked.Choices.Where(static one => one.IsAllowed).Select(static one => one.Id)]
                )
            );
        else
            Page.Show(asked);
    }
}
