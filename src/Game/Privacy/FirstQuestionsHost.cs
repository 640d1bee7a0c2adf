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

    /// <summary>Real time at which the player was last seen to be busy here.</summary>
    [Runtime]
    public double LastSign { get; private set; }

    /// <returns>Null if the player left without an answer.</returns>
    public Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge)
    {
        _leastAge = leastAge;
        // Who was too young is asked how old he is now.
        var age = known?.Age.IsAtLeast(leastAge) == false ? null : known?.Age;
        Page.Show(
            new(age, [.. Choices.Select(one => one with { IsAllowed = known?.Allowed.Contains(one.Id) == true })])
        );
        return _answer.Task;
    }

    public void Leave() => _answer.TrySetResult(null);

    protected override void OnEnable()
    {
        LastSign = Time.RealNow;
        Page.Wished += OnWished;
    }

    protected override void OnDisable()
    {
        Page.Wished -= OnWished;
        Leave();
    }

    protected override void OnFrame()
    {
        var input = InputState.Current;
        if (input.Pointer.Delta != default || input.Pointer.WasPressed)
            LastSign = Time.RealNow;
        // The page itself has nothing to go back to from its first question.
        if (Page.Shown is { Age: null } && input.WasBackPressed)
            Leave();
    }

    private void OnWished(FirstAnswer answer)
    {
        LastSign = Time.RealNow;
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
